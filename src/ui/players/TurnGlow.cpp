#include "ui/players/TurnGlow.h"

TurnGlow::TurnGlow(const engine::TextureRef& picture) { light = add(make<Image>(picture)); }

void TurnGlow::fit(Size size) { light->resizeTo(size); }

void TurnGlow::setElapsed(double share) {
    if (!left) {
        left = make<Canvas>();
        setMask(left);
    }
    Tools::getMaskForSegment(*left, share, light->width(), light->height(), engine::black);
}
