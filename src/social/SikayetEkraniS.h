#pragma once
#include "ui/FittedText.h"
#include "ui/dialogs/FormDialog.h"

class Player;

/** Reports a player to the service, in the reporter's own words. C::complaintPlayer is who it is about. */
class SikayetEkraniS : public FormDialog {
public:
    WhenGameBegins whenGameBegins() const override { return hides; }

    SikayetEkraniS();
    /** Whatever was typed about somebody else goes. */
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
