#pragma once
#include "ui/screens/Panel.h"

class MButton;

/** What the panels of rewards share. Each has the whole 1280 x 720 layout, whose places it is written in, and
 * dims the screen behind it. */
class RewardPanel : public Panel {
protected:
    /** First of all. */
    void begin(double dimming);
    /** It turns round its middle. */
    Ref<Image> addTurning(const engine::TextureRef& slot, Point middle, Size size);
    void addRibbon(double top, const std::string& title);
    Ref<MButton> addBlueButton(const Rectangle& place, const std::string& text, int fontSize = 16);
    /** A sign that leads out of the panel, by one of the screen manager's operations. Nobody else hears it:
     * the panel has gone by then. */
    Ref<MButton> addWayOut(const Rectangle& place, const engine::TextureRef& up,
                           const engine::TextureRef& down, std::function<void(MainClassS&)> leave);
};
