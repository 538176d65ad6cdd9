#pragma once
#include "ui/dialogs/DialogBox.h"

class MButton;

/** A dialog with something to fill in, and two buttons below: one that sends it, and one that doesn't. */
class FormDialog : public DialogBox {
public:
    Ref<MButton> yesButton, noButton;

protected:
    struct Form {
        // Design units
        Size landscape, pisti;
        /** On the ribbon. */
        const engine::TextureRef& mark;
        /** On Pişti's strip; keys of the text table, as the next two. */
        const char* title;
        const char *yes, *no;
        bool isYesGreen = true;
        double landscapeButtonWidth = 180;
    };
    explicit FormDialog(const Form& form);

    void initialize() override;
    void resizeNow(double stageWidth, double stageHeight) override;
    /** Whenever the language may have changed. */
    virtual void setTexts();

    /** A wrapped text in the dialog's middle. */
    Ref<Label> addText(double top);
    Ref<TextInput> addInput(const Rectangle& place, bool isMultiline = false);

private:
    void addButtons();

    const Form form;
    Ref<Label> title;
};
