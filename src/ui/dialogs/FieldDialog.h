#pragma once
#include "ui/screens/Panel.h"

class MButton;
class MButtonSwitch;

/** A dialog of choices: a title in gold, one dark field a decision, and a single button that stands out.
 * Sizes and places are design units, from the dialog's corner. */
class FieldDialog : public Panel {
protected:
    static constexpr Size mainButtonSize{300, 84};
    static constexpr double checkBoxSide = 60;

    /** First of all: what comes later lies on it. */
    void addGround(double dialogWidth, const engine::TextureRef& turkishTitle,
                   const engine::TextureRef& englishTitle);
    void addField(const Rectangle& place);
    /** It changes by itself when it is tapped. */
    Ref<MButtonSwitch> addCheckBox(Point place, bool isOn);
    Ref<MButton> addMainButton(Point place, const std::string& text);
    /** Once it is known how high it got. */
    void finish(double dialogHeight);

private:
    Ref<Image> ground;
};
