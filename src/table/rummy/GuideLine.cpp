#include "table/rummy/GuideLine.h"

#include "assets/Assets.h"

namespace {
constexpr double shownAlpha = 0.5, waitSeconds = 0.5, fadeSeconds = 0.2;
}

GuideLine::GuideLine(const engine::TextureRef& slot, Size size) {
    picture = add(make<Image>(getTex(slot)));
    picture->resizeTo(size);
    setTouchable(false);
    setVisible(false);
}

void GuideLine::show(bool isWanted) {
    if (std::exchange(isShown, isWanted) == isWanted) return;
    fade.cancel();
    if (!isWanted) return setVisible(false);
    setAlpha(0);
    fade = tween(this, fadeSeconds).alpha(shownAlpha).delay(waitSeconds).ease(Ease::out).onStart([this] {
        setVisible(true);
    });
}
