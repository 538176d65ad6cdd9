#pragma once
#include "ui/screens/Panel.h"

/**
 * The base class of TableInviterPanelS, where we invite players, and TableInviteViewPanelS, where we are
 * invited. It provides a window with a view of a table, and a close button.
 */
class InvitationPanel : public Panel {
protected:
    explicit InvitationPanel(double dimming) : dimming(dimming) {}

    void initialize() override;
    /** Adds a window that shows the cloth of a table. Returns the container for pictures in this window. */
    Ref<Container> addCloth(const Rectangle& window);
    void addCloseButton(std::function<void()> close);
    void resizeNow(double stageWidth, double stageHeight) override;

private:
    /** The opacity of the dark layer between the panel and the screen behind it. */
    const double dimming;
};
