#pragma once
#include "facades/Vocabulary.h"

class MButton;

/** Asks within a window whether a friendship should end. It sends `change` after the answer. The window then
 * reads `answerBoolean` and removes the question. */
class ArkadasSilmeSorusuS : public Control {
public:
    explicit ArkadasSilmeSorusuS(Size size) { resizeTo(size); }

    bool answerBoolean = false;

protected:
    void initialize() override;

private:
    Ref<MButton> addAnswer(bool answer, double x);
    void setTexts();

    Ref<Label> question;
    Ref<MButton> yesButton, noButton;
};
