#include "ui/pieces/GenericPiece.h"

#include "facades/Start.h"

namespace {
constexpr double liftedGrowth = 1.06, liftedShadow = 10, liftedShadowAlpha = 0.35, downwards = 1.5708;
}

void GenericPiece::stateChanged() {
    VArezaControlMovable::stateChanged();
    const bool isLifted = currentState() == STATE_DOWN && objectToMove();
    setZoom(isLifted ? liftedGrowth : 1);
    setShadow(isLifted ? std::optional(
                             engine::DropShadow{liftedShadow, downwards, engine::black, liftedShadowAlpha})
                       : std::nullopt);
}
