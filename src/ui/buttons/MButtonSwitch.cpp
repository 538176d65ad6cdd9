#include "ui/buttons/MButtonSwitch.h"

#include "assets/Assets.h"
#include "engine/tree/TapShield.h"

void MButtonSwitch::initialize() {
    MButton::initialize();
    setPictures(Assets::ubea, Assets::ubea_highlighted);
    // Players may switch a button on and off quickly, so every tap has to take effect.
    if (!disableWhenSelected) engine::countEveryTap(*this);
}

void MButtonSwitch::setSwitchedBackground(const Ref<Node>& picture) {
    swapPicture(switchedBackground, picture, 0);
    if (picture) picture->setVisible(false);
    invalidate();
}

void MButtonSwitch::setSwitchedState(bool on) {
    if (!switchedBackground) return;
    switchedBackground->setVisible(on);
    if (background) background->setVisible(!on);
    if (highlightedBackground) highlightedBackground->setVisible(false);
    if (disableWhenSelected) setDisabled(on);
}

void MButtonSwitch::myDraw() {
    MButton::myDraw();
    if (switchedBackground) switchedBackground->resizeTo({ownWidth(), ownHeight()});
}
