#include "ui/buttons/MButtonVariants.h"

#include "assets/Assets.h"
#include "facades/Start.h"
#include "ui/MStaticPlumo.h"

namespace {
constexpr double litAlpha = 0.3;
}

void MButtonBlue::initialize() {
    MButton::initialize();
    if (Start::isPisti) return setPictures(Assets::ubea, Assets::ubea_highlighted);
    setBackground(MStaticPlumo::getBlueButton9Scale());
    setHighlightedBackground(MStaticPlumo::getBlueButton29Scale());
}

void MButtonGreen::initialize() {
    MButton::initialize();
    if (Start::isPisti) return setPictures(Assets::ubea_green, Assets::ubea_green3);
    setBackground(MStaticPlumo::getGreenButton9Scale());
    setHighlightedBackground(MStaticPlumo::getGreenButton29Scale());
}

void MButtonRed::initialize() {
    MButton::initialize();
    if (Start::isPisti) return setPictures(Assets::ubea_red2, Assets::ubea_red3);
    setBackground(MStaticPlumo::getRedButton9Scale());
    setHighlightedBackground(MStaticPlumo::getRedButton29Scale());
}

void MButtonClose::initialize() {
    MButton::initialize();
    if (Start::isPisti)
        setPictures(Assets::close01, Assets::close02);
    else
        setPictures(Assets::close_up, Assets::close_down);
}

void MButtonMinimize::initialize() {
    MButton::initialize();
    if (Start::isPisti)
        setPictures(Assets::minimize01, Assets::minimize02);
    else
        setPictures(Assets::minimize_up, Assets::minimize_down);
}

void MButtonInvisible::initialize() {
    MButton::initialize();
    setBackground(MStaticPlumo::getFlatImage(Assets::bg_white));
    setAlphaBackground(0);
    if (Start::isPisti) {
        setHighlightedBackground(MStaticPlumo::getFlatImage(Assets::bg_white));
        setAlphaHighlightedBackground(litAlpha);
    } else {
        setHighlightedBackground(
            make<Image>(getTex(rotate90 ? Assets::ProfileBkgOverlay_vertical : Assets::ProfileBkgOverlay)));
    }
}

MButtonText::MButtonText(double width, double height) : MButton(width, height) {
    addHighlightedBackgroundAtTop = true;
    setFontName(Start::isHorizontalNewUI ? Font::ubuntu : Font::arial);
    setLabelFontSize(14);
}

void MButtonText::initialize() {
    MButton::initialize();
    setBackground(MStaticPlumo::getFlatImage(Assets::bg_blue));
    setAlphaBackground(0);
    setHighlightedBackground(MStaticPlumo::getFlatImage(Assets::bg_blue));
    setAlphaHighlightedBackground(litAlpha);
}
