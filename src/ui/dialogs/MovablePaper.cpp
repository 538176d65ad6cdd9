#include "ui/dialogs/MovablePaper.h"

#include "assets/Assets.h"
#include "facades/MainClassS.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/buttons/VArezaControlMovable.h"
#include "ui/screens/PistiSurfaces.h"

namespace {
// Design units
constexpr double headerHeight = MainClassS::frontPanelsHeaderHeight;
constexpr double borderWidth = 1;
constexpr Point titlePlace{15, 7};
constexpr double titleSize = 16, smallestTitle = 10;
constexpr double closeSide = 30, closeMargin = 2.5;
}  // namespace

void MovablePaper::initialize() {
    ground = add(makePaper());
    for (auto& border : borders) border = add(MStaticPlumo::getFlatImage(Assets::ubea));
    const auto bar = add(make<VArezaControlMovable>());
    bar->setObjectToMove(Ref<Control>(this));
    handle = bar;
    strip = handle->add(make<NavyBar>(NavyBar::GoldLine::atFoot));
    headerLabel = handle->add(MStaticPlumo::getTimesLabel({.size = titleSize, .isBold = true}));
    headerLabel->moveTo(titlePlace);
    headerLabel->setTouchable(false);
    fitFrame();
}

void MovablePaper::setTitle(const std::string& title) {
    headerLabel->setText(title);
    fitFrame();
}

void MovablePaper::addCloseButton() {
    closeButton = add(make<MButtonClose>(closeSide, closeSide));
    closeButton->setName("close");
    closeButton->on(Event::triggered, this, [this] { setVisible(false); });
    fitFrame();
}

void MovablePaper::fitFrame() {
    const Size size{width(), height()};
    ground->resizeTo(size);
    const auto& [left, right, bottom] = borders;
    for (const auto& side : {left, right}) side->resizeTo({borderWidth, size.height});
    right->setX(size.width - borderWidth);
    bottom->resizeTo({size.width, borderWidth});
    bottom->setY(size.height - borderWidth);
    handle->resizeTo({size.width, headerHeight});
    strip->resizeTo({size.width, headerHeight});
    const double titleEnd = closeButton ? size.width - closeSide - 2 * closeMargin : size.width;
    if (closeButton) closeButton->moveTo({titleEnd + closeMargin, closeMargin});
    headerLabel->setWidth(titleEnd - titlePlace.x);
    MStaticPlumo::shrinkTextToFit(headerLabel, titleSize, smallestTitle);
    MStaticPlumo::createDarkGlow(*this);
}
