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
    icon->resizeTo({signSize, signSize});
    icon->moveTo({std::round((ownWidth() - signSize) / 2), std::round((ownHeight() - signSize) / 2)});
}
