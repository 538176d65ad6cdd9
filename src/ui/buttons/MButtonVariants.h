// The buttons that differ from MButton in their pictures only.
#pragma once
#include "ui/buttons/MButton.h"

/** The yes, no and okay of dialogs. */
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

/** Small buttons with a picture of their own start from this one, too. */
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

/** A place over something else that answers touches, as a player's seat; it shows only while it is pressed.
 */
class MButtonInvisible : public MButton {
public:
    MButtonInvisible(double width, double height, bool rotate90 = false)
        : MButton(width, height), rotate90(rotate90) {}

protected:
    void initialize() override;

private:
    bool rotate90;
};

/** A text that lights up while it is pressed. */
class MButtonText : public MButton {
public:
    MButtonText(double width, double height);

protected:
    void initialize() override;
};
