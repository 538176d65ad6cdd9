#include "ui/dialogs/PistiGround.h"

#include "assets/Assets.h"
#include "facades/MainClassS.h"
#include "facades/Start.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/VArezaControlMovable.h"
#include "ui/screens/PistiSurfaces.h"

namespace {
constexpr double line = 1;
}

void PistiGround::initialize() {
    paper = add(makePaper());
    for (Ref<Image>* border : {&leftBorder, &rightBorder, &lowerBorder})
        *border = add(MStaticPlumo::getFlatImage(Assets::ubea));
    if (kind == Strip::none) return;
    strip = add(make<VArezaControlMovable>());
    bar = strip->add(make<NavyBar>(NavyBar::GoldLine::atFoot));
}

void PistiGround::draw() {
    const Size size{ownWidth(), ownHeight()};
    paper->resizeTo(size);
    leftBorder->resizeTo({line, size.height});
    rightBorder->resizeTo({line, size.height});
    rightBorder->setX(size.width - line);
    lowerBorder->resizeTo({size.width, line});
    lowerBorder->setY(size.height - line);
    if (!strip) return;
    strip->resizeTo({size.width, MainClassS::frontPanelsHeaderHeight});
    bar->resizeTo({size.width, MainClassS::frontPanelsHeaderHeight});
}
