#pragma once
#include "ui/screens/Panel.h"

class MButton;
class MButtonSwitch;

/** The base of landscape dialogs in which players make choices. It has a golden title, a dark field for each
 * choice and one large button. Places are in design units, measured from the dialog's corner. */
class FieldDialog : public Panel {
protected:
    static constexpr Size mainButtonSize{300, 84};
    static constexpr double checkBoxSide = 60;

    /** Adds the background and the title. Call this first, because later children are drawn
     * in front of the background. */
    void addGround(double dialogWidth, const engine::TextureRef& turkishTitle,
                   const engine::TextureRef& englishTitle);
    void addField(const Rectangle& place);
    /** Adds a check box. A tap switches it on or off without further code. */
    Ref<MButtonSwitch> addCheckBox(Point place, bool isOn);
    Ref<MButton> addMainButton(Point place, const std::string& text);
    /** Sets the height of the dialog. Call this after everything else was added. */
    void finish(double dialogHeight);

private:
    Ref<Image> ground;
};
