#pragma once
#include "ui/dialogs/DialogBox.h"

class MButton;

/** A dialog with inputs and two buttons below them. One button sends the form, the other one cancels it. */
class FormDialog : public DialogBox {
public:
    Ref<MButton> yesButton, noButton;

protected:
    struct Form {
        // Design units
        Size landscape, pisti;
        /** The sign on the ribbon of the landscape games. */
        const engine::TextureRef& mark;
        /** The text key of the title, which only Pişti shows. */
        const char* title;
        /** The text keys of the two buttons. */
        const char *yes, *no;
        bool isYesGreen = true;
        double landscapeButtonWidth = 180;
    };
    explicit FormDialog(const Form& form);

    void initialize() override;
    void resizeNow(double stageWidth, double stageHeight) override;
    /** Sets all texts in the player's language. The dialog calls this again when the language changes. */
    virtual void setTexts();

    /** Adds a centred text that is wrapped at the dialog's width. */
    Ref<Label> addText(double top);
    Ref<TextInput> addInput(const Rectangle& place, bool isMultiline = false);

private:
    void addButtons();

    const Form form;
    Ref<Label> title;
};
