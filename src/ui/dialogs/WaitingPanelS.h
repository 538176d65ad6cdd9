#pragma once
#include "facades/Vocabulary.h"

class MButtonClose;

/** A message under dots that grow from one to five, second by second. Its owner lays it out and shows it. */
class WaitingPanelS : public Control {
public:
    WaitingPanelS(bool needBackground, bool needExitButton, std::string textToWrite);

    void resizeNow(double width, double height);
    /** Starts counting anew, for three minutes at most. */
    void startAnimationsNow();
    void setTextToWrite(const std::string& text);

protected:
    void initialize() override;

private:
    void addGround();
    void addCloseButton();
    void showNextDots();
    void centreMessage();

    const bool needBackground, needExitButton;
    std::string textToWrite;
    Ref<Image> ground;
    Ref<Label> messageLabel;
    Ref<MButtonClose> closeButton;
    Running counting;
    int dotCount = 1;
};
