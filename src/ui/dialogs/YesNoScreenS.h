#pragma once
#include "ui/dialogs/DialogBox.h"

class MButtonBlue;

/** A question with two buttons. The code that shows the dialog has to listen to the buttons and to
 * remove the dialog. */
class YesNoScreenS : public DialogBox {
public:
    using DialogBox::DialogBox;

    WhenGameBegins whenGameBegins() const override { return isAboutGame ? stays : closes; }
    bool isAboutGame = false;

    /** Sets the question and the texts of the buttons. Can be called before and after the dialog is shown. */
    void setTexts(const std::string& question, const std::string& yes, const std::string& no);
    /** Draws a coin after the amount of gold in the question. Only the question that offers gold for watching
     * an advert needs this. Call this function once, after the dialog is shown. */
    void addGoldIconToQuestion();

    Ref<MButtonBlue> yesButton, noButton;

protected:
    void initialize() override;

private:
    void showTexts();

    Ref<Label> questionLabel;
    std::string questionText, yesButtonText, noButtonText;
};
