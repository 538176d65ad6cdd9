#pragma once
#include "ui/dialogs/DialogBox.h"

class MButtonBlue;

/** A question with two answers. Whoever shows it listens to the buttons and removes it. */
class YesNoScreenS : public DialogBox {
public:
    using DialogBox::DialogBox;

    WhenGameBegins whenGameBegins() const override { return isAboutGame ? stays : closes; }
    bool isAboutGame = false;

    /** Before or after it is shown; also replaces all three. */
    void setTexts(const std::string& question, const std::string& yes, const std::string& no);
    /** Puts a coin behind the amount in the question about adverts. Once, when it is shown. */
    void addGoldIconToQuestion();

    Ref<MButtonBlue> yesButton, noButton;

protected:
    void initialize() override;

private:
    void showTexts();

    Ref<Label> questionLabel;
    std::string questionText, yesButtonText, noButtonText;
};
