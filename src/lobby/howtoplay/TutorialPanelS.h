#pragma once
#include "ui/screens/Panel.h"

/**
 * Explains Pişti, in a white column below the top bar. The panel opens by itself after
 * the first login of a new player.
 */
class TutorialPanelS : public Panel {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }

protected:
    void initialize() override;
    void resizeNow(double stageWidth, double stageHeight) override;

private:
    void addBorders();
    void addContent();
    void addText(const char* key);
    void ekraniKapat();

    Ref<ScrollContainer> scrollContainer;
};
