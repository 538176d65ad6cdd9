#include "ui/notices/LoadingIcon.h"

#include "assets/Assets.h"

namespace {
constexpr double turnsEvery = 1.0 / 25, step = 0.0464, paleness = 0.5;
}

LoadingIcon::LoadingIcon(double side) { resizeTo({side, side}); }

void LoadingIcon::initialize() {
    wheel = add(make<Image>(getTex(Assets::loadingicon)));
    wheel->resizeTo({width(), height()});
    wheel->alignPivot();
    wheel->moveTo({width() / 2, height() / 2});
    wheel->setAlpha(paleness);
    every(this, turnsEvery, [this] {
        if (isShown()) wheel->setRotation(wheel->rotation() + step);
    });
}
