#pragma once
#include <deque>

#include "ui/dialogs/DialogBox.h"

class MButtonBlue;

/** The warning box, which shows a message and an "Okay" button. The screen manager closes it after a tap
 * on the button. */
class UyariMesajiEkraniS : public DialogBox {
public:
    WhenGameBegins whenGameBegins() const override { return stays; }

    UyariMesajiEkraniS() = default;
    void changeTextTo(const std::string& text);
    /** Adds a message that is shown after the player has closed the current one. */
    void addNext(const std::string& text);
    /** Shows the next message. Returns false if there is none. */
    bool showNext();

protected:
    void initialize() override;

private:
    void addCloseButton();
    void placeMessage();
    void close();

    /** The message is centred in this area. */
    Ref<Group> band;
    Ref<Label> infoLabel;
    Ref<MButtonBlue> okayButton;
    std::deque<std::string> next;
};
