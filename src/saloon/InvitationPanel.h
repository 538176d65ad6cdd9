#pragma once
#include "ui/screens/Panel.h"

/** What our invitations to others and theirs to us have in common: a look at the table, and a cross. */
class InvitationPanel : public Panel {
protected:
    explicit InvitationPanel(double dimming) : dimming(dimming) {}

    void initialize() override;
    /** Gives back where the cloth is seen. */
    Ref<Container> addCloth(const Rectangle& window);
    void addCloseButton(std::function<void()> close);
    void resizeNow(double stageWidth, double stageHeight) override;

private:
    /** How much the screen behind is dimmed. */
    const double dimming;
};
