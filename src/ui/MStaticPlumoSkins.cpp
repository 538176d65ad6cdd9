// The functions of MStaticPlumo that create backgrounds and shadows.
#include "assets/Assets.h"
#include "facades/Start.h"
#include "ui/MStaticPlumo.h"

namespace {

// The parts of the pictures that are stretched, in pixels
constexpr Rectangle BUTTON_SCALE_9_GRID{5, 5, 1, 1};
constexpr Rectangle BLUE_SCALE_9_GRID{23, 12, 100, 30};
constexpr Rectangle colouredButtonGrid{30, 30, 386, 47};
constexpr Rectangle inputGrid{50, 40, 20, 20};
/** The pictures of coloured buttons and inputs are twice as large as they are shown. */
constexpr double halfSize = 0.5;

/** Only the pictures of Pişti's rounded plates have this size, so `isPlate()` recognises them by it. */
constexpr Size plateSize{48, 96};
constexpr Rectangle plateGrid{20, 20, 8, 52};
constexpr double plateScale = 1.0 / 3;
bool isPlate(const engine::TextureRef& picture) { return picture && picture->size == plateSize; }

constexpr double narrowGlow = 3, wideGlow = 3000;

Ref<Scale9Image> roundSkin(const engine::TextureRef& slot, const Rectangle& middle, double scale = 1) {
    return make<Scale9Image>(getTex(slot), middle, scale);
}

Ref<Scale9Image> buttonSkin(const engine::TextureRef& slot) {
    return roundSkin(slot, colouredButtonGrid, halfSize);
}

void layGlow(Control& panel, double margin, std::optional<double> alpha = {}) {
    if (!panel.vyrShadow) {
        const auto glow =
            MStaticPlumo::getFlatImage(Start::isPisti ? Assets::bakedglow : Assets::backgroundpopupskin);
        glow->setAlpha(alpha.value_or(Start::isPisti ? 0.55 : 0.75));
        panel.vyrShadow = panel.addAt(glow, 0);
    }
    panel.vyrShadow->moveTo({-margin, -margin});
    panel.vyrShadow->resizeTo({panel.ownWidth() + 2 * margin, panel.ownHeight() + 2 * margin});
}

}  // namespace

Ref<Scale9Image> MStaticPlumo::getGreyWhiteScale9Image() {
    return getFlatSkin(Assets::greywhiteScale9, {2, 2, 1, 1});
}
Ref<Scale9Image> MStaticPlumo::getBlueWhiteScale9Image() {
    return getFlatSkin(Assets::bluewhiteScale9, {2, 2, 2, 2});
}
Ref<Scale9Image> MStaticPlumo::getGreyWhiteScale9ImageTypeIn() {
    return roundSkin(Assets::Type_in_Bkg, inputGrid, halfSize);
}
Ref<Scale9Image> MStaticPlumo::getBlueWhiteScale9ImageTypeIn() {
    return roundSkin(Assets::Type_in_Bkg_Blue, inputGrid, halfSize);
}
Ref<Scale9Image> MStaticPlumo::getGreyBlueScale9Image() {
    return getFlatSkin(Assets::greyblueScale9, {2, 2, 1, 1});
}
Ref<Scale9Image> MStaticPlumo::getBackgroundPopupSkin() {
    return getFlatSkin(Assets::backgroundpopupskin, BUTTON_SCALE_9_GRID);
}
Ref<Scale9Image> MStaticPlumo::getOkeyBluePopupSkin() {
    const auto skin = roundSkin(Assets::chatBlue, BLUE_SCALE_9_GRID);
    skin->resizeTo({146, 54});
    return skin;
}

Ref<Scale9Image> MStaticPlumo::getGreenButton9Scale() { return buttonSkin(Assets::buttonGreen); }
Ref<Scale9Image> MStaticPlumo::getQuietButton9Scale() { return buttonSkin(Assets::buttonQuiet); }
Ref<Scale9Image> MStaticPlumo::getQuietButton29Scale() { return buttonSkin(Assets::buttonQuiet2); }
Ref<Scale9Image> MStaticPlumo::getBlueButton9Scale() { return buttonSkin(Assets::buttonBlue); }
Ref<Scale9Image> MStaticPlumo::getRedButton9Scale() { return buttonSkin(Assets::buttonRed); }
Ref<Scale9Image> MStaticPlumo::getGrayButton9Scale() { return buttonSkin(Assets::buttonGray); }
Ref<Scale9Image> MStaticPlumo::getGreenButton29Scale() { return buttonSkin(Assets::buttonGreen2); }
Ref<Scale9Image> MStaticPlumo::getBlueButton29Scale() { return buttonSkin(Assets::buttonBlue2); }
Ref<Scale9Image> MStaticPlumo::getRedButton29Scale() { return buttonSkin(Assets::buttonRed2); }

Ref<Image> MStaticPlumo::getPlate(const engine::TextureRef& picture) {
    if (!isPlate(picture)) return make<Image>(picture);
    return make<Scale9Image>(picture, plateGrid, plateScale);
}

Ref<Image> MStaticPlumo::getFlatImage(const engine::TextureRef& slot) {
    const engine::TextureRef picture = getTex(slot);
    const Ref<Image> image =
        isPlate(picture) ? Ref<Image>(make<Scale9Image>(picture, plateGrid, 0)) : make<Image>(picture);
    image->setSmooth(false);
    return image;
}

Ref<Scale9Image> MStaticPlumo::getFlatSkin(const engine::TextureRef& slot, const Rectangle& middle) {
    const auto skin = make<Scale9Image>(getTex(slot), middle);
    skin->setSmooth(false);
    return skin;
}

void MStaticPlumo::createDarkGlow(Control& panel) { layGlow(panel, narrowGlow); }
void MStaticPlumo::dimScreenBehind(Control& panel, std::optional<double> alpha) {
    layGlow(panel, wideGlow, alpha);
}

void MStaticPlumo::createButtonShadow(const Ref<Node>& object, ShadowSide side) {
    const bool isSoft = Start::isPisti;  // a hard edge would be visible on Pişti's felt
    object->setShadow(engine::DropShadow{.distance = isSoft ? 3.0 : 4.0,
                                         .angle = side == ShadowSide::upperLeft ? 3.94
                                                  : isSoft                      ? 1.2
                                                                                : 0.75,
                                         .alpha = 0.4,
                                         .blur = isSoft ? 3.0 : 1.0});
}
