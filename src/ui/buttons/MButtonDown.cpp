#include "ui/buttons/MButtonDown.h"

#include "facades/Start.h"
#include "ui/MStaticPlumo.h"

namespace {
constexpr double signSize = 30;
}

void MButtonDown::initialize() {
    MButton::initialize();
    setBackground(MStaticPlumo::getGreyWhiteScale9Image());
    setHighlightedBackground(MStaticPlumo::getGreyBlueScale9Image());
}

void MButtonDown::changeImageTo(const engine::TextureRef& sign) {
    if (icon) icon->dispose();
    icon = add(make<Image>(getTex(sign)));
    const double side = Start::sV(signSize);
    icon->resizeTo({side, side});
    icon->moveTo({std::round((ownWidth() - side) / 2), std::round((ownHeight() - side) / 2)});
}
