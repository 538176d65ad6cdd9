#pragma once
#include "ui/FittedText.h"
#include "ui/dialogs/FormDialog.h"

class Player;

/** The form for reporting a player, with an explanation in the reporter's own words.
 * `C::complaintPlayer` is the reported player. */
class SikayetEkraniS : public FormDialog {
public:
    WhenGameBegins whenGameBegins() const override { return hides; }

    SikayetEkraniS();
    /** Prepares the form for a report about this player. A text about another player is deleted. */
    void yeniSikayetEmriVar(const std::shared_ptr<Player>& player);

protected:
    void initialize() override;
    void setTexts() override;

private:
    void gonderClick();
    void ekraniKapat();

    FittedText whoLine, requestLine;
    Ref<TextInput> explanation;
};
