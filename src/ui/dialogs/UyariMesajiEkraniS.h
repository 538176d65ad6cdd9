#pragma once
#include <deque>

#include "ui/dialogs/DialogBox.h"

class MButtonBlue;

/** The warning box: a message and Okay. It closes through the screen manager. */
class UyariMesajiEkraniS : public DialogBox {
public:
    WhenGameBegins whenGameBegins() const override { return stays; }

    UyariMesajiEkraniS() = default;
    void changeTextTo(const std::string& text);
    /** Waits until the player has closed what stands there now. */
    void addNext(const std::string& text);
    /** False when nothing waits. */
    bool showNext();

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
    std::deque<std::string> next;
};
