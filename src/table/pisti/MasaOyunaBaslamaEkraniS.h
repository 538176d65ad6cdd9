#pragma once
#include "table/pisti/PaperNote.h"

class MButton;

/** Before the game: what is played here, who is awaited, and our Ready. */
class MasaOyunaBaslamaEkraniS : public PaperNote {
public:
    void resizeNow(double width, double height) override;
    void refreshNow();

protected:
    void initialize() override;

private:
    void becomeReadyButton_click();
    void findNewQuickGameButtonClicked();
    void place();

    Ref<Label> infoLabel2, statusLabel;
    Ref<MButton> becomeReadyButton, findNewQuickGameButton;
};
