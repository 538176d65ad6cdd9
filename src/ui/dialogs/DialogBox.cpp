#include "ui/dialogs/DialogBox.h"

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
    shortest = Start::sV(usual.height) + Start::sV(extraHeight);
    resizeTo({Start::sV(usual.width), shortest});
}

void DialogBox::addRibbon(Container& box, double boxWidth) {
    const auto ribbon = box.add(make<Image>(getTex(Assets::ribbon)));
    ribbon->resizeTo({Start::sV(ribbonSize.width), Start::sV(ribbonSize.height)});
    ribbon->moveTo({std::round((boxWidth - ribbon->width()) / 2), -std::round(ribbon->height() / 3)});
}

void DialogBox::setGround(const engine::TextureRef& newPicture, const engine::TextureRef& newMark) {
    picture = newPicture;
    mark = newMark;
    drawGround();
}

void DialogBox::fitHeight(double needed) {
    const double fitting = std::max(shortest, std::ceil(needed));
    if (fitting == height()) return;
    setHeight(fitting);
    drawGround();
    fitStage();
}

void DialogBox::drawGround() {
    if (ground) ground->dispose();
    ground = addAt(make<Container>(), vyrShadow ? 1 : 0);
    const auto addPicture = [this](const Ref<Image>& image, const Rectangle& place) {
        ground->add(image);
        image->resizeTo({place.width, place.height});
        image->moveTo({place.x, place.y});
    };
    if (Start::isHorizontalNewUI) {
        addPicture(make<Image>(getTex(picture)), {0, 0, width(), height()});
        addRibbon(*ground, width());
        const double size = Start::sV(markSize);
        addPicture(make<Image>(getTex(mark)),
                   {std::round((width() - size) / 2), Start::sV(markTop), size, size});
        return;
    }
    const double line = std::max(1.0, Start::sV(1));
    addPicture(MStaticPlumo::getFlatImage(Assets::bg_white), {0, 0, width(), height()});
    addPicture(MStaticPlumo::getFlatImage(Assets::ubea), {0, 0, line, height()});
    addPicture(MStaticPlumo::getFlatImage(Assets::ubea), {width() - line, 0, line, height()});
    addPicture(MStaticPlumo::getFlatImage(Assets::ubea), {0, height() - line, width(), line});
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
