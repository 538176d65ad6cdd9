#pragma once
#include "ui/screens/Panel.h"

class MButton;

/** The base class of the panels for rewards. Each of them has the size of the 1280 x 720 layout, uses its
 * design units, and dims the screen behind it. */
class RewardPanel : public Panel {
protected:
    /** Sets the panel's size and dims the screen behind the panel. Each subclass has to call this function
     * before it adds its controls. */
    void begin(double dimming);
    /** Adds a picture that can be rotated around its middle. */
    Ref<Image> addTurning(const engine::TextureRef& slot, Point middle, Size size);
    void addRibbon(double top, const std::string& title);
    Ref<MButton> addBlueButton(const Rectangle& place, const std::string& text, int fontSize = 16);
    /** Adds a button that closes the panel by calling `leave`, a function of the screen manager. `up` and
     * `down` are the pictures of the button. */
    Ref<MButton> addWayOut(const Rectangle& place, const engine::TextureRef& up,
                           const engine::TextureRef& down, std::function<void(MainClassS&)> leave);
};
