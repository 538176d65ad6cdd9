#pragma once
#include "ui/dialogs/DialogBox.h"

class MButtonBlue;

/** The warning box: a message and Okay. It closes through the screen manager. */
class UyariMesajiEkraniS : public DialogBox {
public:
    UyariMesajiEkraniS() = default;
    void changeTextTo(const std::string& text);

protected:
    void initialize() override;

private:
    void addCloseButton();
    void placeMessage();
    void close();

    /** The message stands in its middle. */
    Ref<Group> band;
    Ref<Label> infoLabel;
    Ref<MButtonBlue> okayButton;
};
