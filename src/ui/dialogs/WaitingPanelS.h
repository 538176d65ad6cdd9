#pragma once
#include <array>

#include "facades/Vocabulary.h"

class MButtonClose;

/** A message below five dots. Each second, one more dot lights up. The owner sets the size of the panel
 * and shows it. */
class WaitingPanelS : public Control {
public:
    WaitingPanelS(bool needBackground, bool needExitButton, std::string textToWrite);

    void resizeNow(double width, double height);
    /** Starts the animation of the dots again. It stops after three minutes. */
    void startAnimationsNow();
    /** Shows this text without its empty lines. */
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
