#pragma once
#include "table/pisti/PaperNote.h"

class MButton;

/**
 * The note that is shown before a game. It contains the rules of
 * this table, its status and our "Ready" button.
 */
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
