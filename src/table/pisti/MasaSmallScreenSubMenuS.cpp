#include "table/pisti/MasaSmallScreenSubMenuS.h"

#include "assets/Assets.h"
#include "engine/tree/TapShield.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/screens/PistiSurfaces.h"

namespace {
// Design units
constexpr Size menuSize{150, 170}, buttonSize{120, 30};
constexpr double closeSide = 30, closeTop = 10, closeRight = 15, gap = 10;
}  // namespace

void MasaSmallScreenSubMenuS::initialize() {
    resizeTo(menuSize);
    add(makePaper())->resizeTo(menuSize);
    MStaticPlumo::createDarkGlow(*this);
    const auto close = add(make<MButtonClose>(closeSide, closeSide));
    close->setName("close");
    close->moveTo({menuSize.width - closeRight - closeSide, closeTop});
    close->on(Event::triggered, this, [this] { setVisible(false); });

    double top = closeTop + closeSide + gap;
    const auto addButton = [&] {
        const auto button = add(make<MButtonBlue>(buttonSize.width, buttonSize.height));
        button->moveTo({(menuSize.width - buttonSize.width) / 2, top});
        top += buttonSize.height + gap;
        return button;
    };
    exitTableButton = addButton();
    watchSaloonButton = addButton();
    soundButton = addButton();
    engine::countEveryTap(*soundButton);
}
