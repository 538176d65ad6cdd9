#pragma once
#include <array>

#include "facades/Vocabulary.h"

class MButtonClose;

/** A message under five dots that light up one after the other, second by second. Its owner lays it out and
 * shows it. */
class WaitingPanelS : public Control {
public:
    WaitingPanelS(bool needBackground, bool needExitButton, std::string textToWrite);

    void resizeNow(double width, double height);
    /** Starts counting anew, for three minutes at most. */
    void startAnimationsNow();
    /** Empty lines are left out. */
    void setTextToWrite(const std::string& text);

protected:
    void initialize() override;

private:
    void addGround();
    void addDots();
    void addCloseButton();
    void showNextDots();
    void centreMessage();

    const bool needBackground, needExitButton;
    std::string textToWrite;
    Ref<Image> ground;
    Ref<Container> dotsRow;
    std::array<Ref<Image>, 5> dots;
    Ref<Label> messageLabel;
    Ref<MButtonClose> closeButton;
    Running counting;
    std::size_t litDots = 0;
};
