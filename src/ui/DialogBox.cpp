#include "ui/DialogBox.h"

#include "assets/Assets.h"
#include "facades/Start.h"
#include "ui/MStaticPlumo.h"

namespace {
// Design units
constexpr Size landscapeSize{600, 360}, olderSize{300, 200};
constexpr Size ribbonSize{871 / 2.2, 193 / 2.2};
constexpr double markSize = 56, markTop = -22;
}  // namespace

DialogBox::DialogBox(double extraHeight) {
    const Size usual = Start::isHorizontalNewUI ? landscapeSize : olderSize;
    resizeTo({Start::sV(usual.width), Start::sV(usual.height) + Start::sV(extraHeight)});
}

void DialogBox::addRibbon(Control& box, double boxWidth) {
    const auto ribbon = box.add(make<Image>(getTex(Assets::ribbon)));
    ribbon->resizeTo({Start::sV(ribbonSize.width), Start::sV(ribbonSize.height)});
    ribbon->moveTo({std::round((boxWidth - ribbon->width()) / 2), -std::round(ribbon->height() / 3)});
}

void DialogBox::addGround(const engine::TextureRef& picture, const engine::TextureRef& mark) {
    if (Start::isHorizontalNewUI) {
        add(make<Image>(getTex(picture)))->resizeTo({width(), height()});
        addRibbon(*this, width());
        const auto sign = add(make<Image>(getTex(mark)));
        sign->resizeTo({Start::sV(markSize), Start::sV(markSize)});
        sign->moveTo({std::round((width() - sign->width()) / 2), Start::sV(markTop)});
        return;
    }
    const auto addFlat = [this](const engine::TextureRef& slot, const Rectangle& place) {
        const auto image = add(MStaticPlumo::getFlatImage(slot));
        image->resizeTo({place.width, place.height});
        image->moveTo({place.x, place.y});
    };
    const double line = std::max(1.0, Start::sV(1));
    addFlat(Assets::bg_white, {0, 0, width(), height()});
    addFlat(Assets::ubea, {0, 0, line, height()});
    addFlat(Assets::ubea, {width() - line, 0, line, height()});
    addFlat(Assets::ubea, {0, height() - line, width(), line});
}

Ref<Label> DialogBox::makeMessage(double sideMargin) const {
    const auto message = Start::isHorizontalNewUI
                             ? MStaticPlumo::getUbuntuLabel(Start::sV(22), engine::white, TextAlign::center,
                                                            Start::sV(5), true, true)
                             : MStaticPlumo::getTimesLabel(Start::sV(14), engine::black, TextAlign::center,
                                                           Start::sV(5), true);
    message->setWidth(width() - 2 * Start::sV(sideMargin));
    return message;
}
