// Buttons that differ from MButton only in their look.
#pragma once
#include "ui/buttons/MButton.h"

/** The usual button of dialogs, for example for "Yes", "No" and "Okay". */
class MButtonBlue : public MButton {
public:
    using MButton::MButton;

protected:
    void initialize() override;
};

class MButtonGreen : public MButton {
public:
    using MButton::MButton;

protected:
    void initialize() override;
};

class MButtonRed : public MButton {
public:
    using MButton::MButton;

protected:
    void initialize() override;
};

/** A button with a cross. Screens also use it for other small buttons and replace its pictures. */
class MButtonClose : public MButton {
public:
    using MButton::MButton;

protected:
    void initialize() override;
};

class MButtonMinimize : public MButton {
public:
    using MButton::MButton;

protected:
    void initialize() override;
};

/** A button that makes an area of the screen react to taps, for example a player's badge. The button is
 * visible only while it is pressed. */
class MButtonInvisible : public MButton {
public:
    MButtonInvisible(double width, double height, bool rotate90 = false)
        : MButton(width, height), rotate90(rotate90) {}

protected:
    void initialize() override;

private:
    bool rotate90;
};

/** A button that shows only a text. The button lights up while it is pressed. */
class MButtonText : public MButton {
public:
    MButtonText(double width, double height);

protected:
    void initialize() override;
};
