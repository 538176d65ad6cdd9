#include "ui/screens/PistiSurfaces.h"

#include "assets/Assets.h"
#include "ui/MStaticPlumo.h"
#include "ui/PistiColors.h"

namespace {
constexpr Color goldColor = 0xF0B94E;
constexpr double goldHeight = 1.4;  // design units

Ref<Image> plainGround(Color color) {
    const auto ground = MStaticPlumo::getFlatImage(Assets::bg_white);
    ground->setColor(color);
    return ground;
}
}  // namespace

Ref<Image> makePaper() { return plainGround(pistiColors::paper); }
Ref<Image> makePaperLine() { return plainGround(pistiColors::paperLine); }

void FeltGround::initialize() {
    setTouchable(false);
    felt = add(make<Image>(getTex(Assets::pistiGround)));
    stage()->on(Event::resize, this, &FeltGround::fitStage);
    fitStage();
}

void FeltGround::fitStage() {
    const Size size{stage()->width(), stage()->height()};
    resizeTo(size);
    const double side = std::max(size.width, size.height);
    felt->resizeTo({side, side});
    felt->moveTo({(size.width - side) / 2, (size.height - side) / 2});
}

void NavyBar::initialize() {
    ground = add(MStaticPlumo::getFlatImage(Assets::ubea));
    gold = add(MStaticPlumo::getFlatImage(Assets::ubea_white));
    gold->setColor(goldColor);
}

void NavyBar::draw() {
    ground->resizeTo({ownWidth(), ownHeight()});
    gold->resizeTo({ownWidth(), goldHeight});
    gold->setY(goldAt == GoldLine::atTop ? 0 : ownHeight() - goldHeight);
}
