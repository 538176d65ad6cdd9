#include "ui/PictureWindow.h"

#include "ui/DesignUnits.h"

namespace {

// Design units
constexpr Size clothSize{1920, 1080};
/** The middle of the lamp's light on the cloth of a landscape table. */
constexpr Point lamp{960, 408};
/** In Pişti, the window shows this felt instead of the cloth. */
constexpr Size feltSize{800, 800};
constexpr Point feltLamp{400, 360};
/** The distance by which the golden rim extends beyond each edge of the window. */
constexpr double rimOutside = 3;
/** The picture's corners are cut off by this length. Otherwise they would be visible outside the round
 * corners of the rim. */
constexpr double cornerCut = 12;

// The part of the rim's picture that is stretched, in pixels. The picture is 1.5 times as large
// as it is shown.
constexpr Rectangle rimMiddle{48, 72, 54, 30};
constexpr double rimScale = 2.0 / 3;
/** The rim is thinner in Pişti, because the panels there have thin lines. */
double rimStrength() { return Start::isPisti ? 0.5 : 1; }

const engine::TextureRef& cloth() {
    if (Start::isPisti) return Assets::pistiGround;
    if (Start::isOkey) return Assets::bg4;
    return Start::is101 ? Assets::bg3 : Assets::BGTable;
}

}  // namespace

PictureWindow::PictureWindow(Container& to, const Rectangle& window, const engine::TextureRef& slot,
                             const Rectangle& pictureInWindow)
    : view(to.add(make<Container>())) {
    const Size size = window.size();
    const double strength = rimStrength(), outside = std::ceil(rimOutside * strength);
    view->moveTo(window.corner());
    view->setClip(Rectangle{0, 0, size.width, size.height});
    const auto corners = make<Canvas>();
    Tools::getMaskForRoundishSegment(*corners, size.width, size.height, engine::black, 1, true,
                                     cornerCut * strength / size.width);
    view->setMask(corners);
    picture = addPicture(*view, slot, pictureInWindow);
    picture->setTouchable(false);

    const auto rim = to.add(make<Scale9Image>(getTex(Assets::windowFrame), rimMiddle, rimScale * strength));
    placed(rim,
           {window.x - outside, window.y - outside, window.width + 2 * outside, window.height + 2 * outside});
    rim->setTouchable(false);
}

PictureWindow PictureWindow::ofTable(Container& to, const Rectangle& window, double scale) {
    const Size size = Start::isPisti ? feltSize : clothSize;
    const Point light = Start::isPisti ? feltLamp : lamp;
    return {to,
            window,
            cloth(),
            {window.width / 2 - light.x * scale, window.height / 2 - light.y * scale, size.width * scale,
             size.height * scale}};
}
