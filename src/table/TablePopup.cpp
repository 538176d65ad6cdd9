#include "table/TablePopup.h"

#include "assets/Assets.h"
#include "facades/Start.h"
#include "ui/MButtonVariants.h"
#include "ui/MStaticPlumo.h"

namespace {
// Design units
constexpr Size designSize{1280, 720};
constexpr double groundAlpha = 0.95;
constexpr double closeSize = 60, closeFromRight = 50, closeTop = -10;
}  // namespace

TablePopup::TablePopup(Size size) { resizeTo({Start::sV(size.width), Start::sV(size.height)}); }

void TablePopup::initialize() {
    stage()->on(Event::pressed, this, &TablePopup::mouse_click);
    stage()->on(Event::resize, this, &TablePopup::resize);
    resize();
}

void TablePopup::addGround(const engine::TextureRef& picture) {
    bg = add(MStaticPlumo::getFlatImage(picture));
    bg->setAlpha(groundAlpha);
}

void TablePopup::addCloseButton() {
    const auto closeButton = add(make<MButtonClose>(closeSize, closeSize));
    closeButton->setName("close");
    closeButton->moveTo({width() - Start::sV(closeFromRight), Start::sV(closeTop)});
    closeButton->on(Event::triggered, this, [this] { dispose(); });
}

void TablePopup::resize() {
    bg->resizeTo({width(), height()});
    const double top = Start::paddingHeight + (Start::sV(designSize.height) - height()) / 2 - Start::sV(rise);
    // A long menu leaves the screen below its last button rather than above the one that closes it.
    moveTo({std::round(Start::paddingWidth + (Start::sV(designSize.width) - width()) / 2),
            std::round(std::max(top, -Start::sV(closeTop)))});
}

void TablePopup::mouse_click(Event& press) {
    if (!isVisible()) return;
    const Rectangle window = stageBox();
    const Point place = press.as<Point>();
    const bool isInside =
        place.x >= window.x && place.x <= window.right() && place.y >= window.y && place.y <= window.bottom();
    if (!isInside) closeByPressOutside();
}
