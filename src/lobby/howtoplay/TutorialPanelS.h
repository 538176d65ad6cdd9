#pragma once
#include "ui/screens/Panel.h"

/** How Pişti is played: a white column under the top bar. It opens by itself for who has never played. */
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
