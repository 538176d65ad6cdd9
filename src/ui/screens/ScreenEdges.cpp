#include "ui/screens/ScreenEdges.h"

#include "assets/Assets.h"
#include "facades/Start.h"
#include "ui/DesignArea.h"
#include "ui/MStaticPlumo.h"

namespace {
constexpr double lineWidth = 4;
constexpr double lineAlpha = 0.25;
}  // namespace

void ScreenBorderShowerS::initialize() {
    setTouchable(false);
    stage()->on(Event::resize, this, &ScreenBorderShowerS::fitStage);
    fitStage();
}

void ScreenBorderShowerS::fitStage() {
    disposeChildren();
    moveTo({Start::paddingWidth, Start::paddingHeight});
    const double across = designWidth, down = designHeight;
    const Rectangle lines[] = {{0, 0, across, lineWidth},
                               {0, 0, lineWidth, down},
                               {across - lineWidth, 0, lineWidth, down},
                               {0, down - lineWidth, across, lineWidth}};
    for (const Rectangle& place : lines) {
        const auto line = add(MStaticPlumo::getFlatImage(Assets::ubea_white));
        line->resizeTo(place.size());
        line->moveTo(place.corner());
        line->setAlpha(lineAlpha);
    }
}

void ScreenBottomBlackMaker::initialize() {
    fill = add(MStaticPlumo::getFlatImage(Assets::pureBlack));
    stage()->on(Event::resize, this, &ScreenBottomBlackMaker::fitStage);
    fitStage();
}

void ScreenBottomBlackMaker::fitStage() {
    fill->resizeTo({stage()->width(), stage()->height()});
    fill->setY(fill->height());
}
