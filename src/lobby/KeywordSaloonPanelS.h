#pragma once
#include "ui/dialogs/FieldDialog.h"

/**
 * The dialog for private saloons. Players create a saloon, or enter a friend's saloon with its code. The
 * dialog closes when the player has entered a saloon.
 */
class KeywordSaloonPanelS : public FieldDialog {
public:
    WhenGameBegins whenGameBegins() const override { return hides; }

protected:
    void initialize() override;
    void resizeNow(double stageWidth, double stageHeight) override;

private:
    void addCreating();
    void addJoining();
    void createButton_click();
    void joinButton_click();

    Ref<TextInput> codeInput;
    /** The time of the last request to create or enter a private saloon. It is kept when the dialog is
     * closed, because there must be a pause between two requests. */
    static inline double lastRequestTime = 0;
};
