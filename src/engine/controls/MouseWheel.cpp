#include "engine/controls/MouseWheel.h"

#include "engine/controls/ScrollContainer.h"
#include "engine/tree/Stage.h"

namespace engine {

void turnWheel(Stage& stage, Point pixel, double notches) {
    constexpr double unitsForNotch = 80;
    const double unit = stage.pixelsPerUnit();
    for (Node* node = stage.nodeAt({pixel.x / unit, pixel.y / unit}); node; node = node->parent()) {
        auto* const scrolled = dynamic_cast<ScrollContainer*>(node);
        if (!scrolled || !scrolled->isEnabled() || scrolled->greatestScrollPosition() <= 0) continue;
        return scrolled->setScrollPosition(scrolled->scrollPosition() - notches * unitsForNotch);
    }
}

}  // namespace engine
