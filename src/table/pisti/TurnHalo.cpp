#include "table/pisti/TurnHalo.h"

#include "assets/Assets.h"

namespace {

/** The part of the picture that may be stretched. The round corners around it keep their shape. */
constexpr Rectangle middleOfPicture{5, 5, 127, 12};

struct Ring {
    double width;  // how far the ring extends beyond the shape, in design units
    double alpha, cornerScale;
    Color color;
};
constexpr Ring ringsFromOutside[] = {{9, 0.10, 3, 0xB9FF3C},
                                     {7.5, 0.15, 2.7, 0xB9FF3C},
                                     {6, 0.22, 2.4, 0xB9FF3C},
                                     {4.5, 0.35, 2.1, 0xB9FF3C},
                                     {3.5, 1, 1.7, 0xD6FF7A}};

}  // namespace

TurnHalo::TurnHalo() {
    setTouchable(false);
    setVisible(false);
    for (const Ring& ring : ringsFromOutside) {
        const auto image = add(make<Scale9Image>(getTex(Assets::cb_bg), middleOfPicture, ring.cornerScale));
        image->setColor(ring.color);
        image->setAlpha(ring.alpha);
        rings.push_back(image);
    }
}

void TurnHalo::surround(const Rectangle& shape) {
    for (std::size_t each = 0; each < rings.size(); ++each) {
        const double width = ringsFromOutside[each].width;
        rings[each]->moveTo({shape.x - width, shape.y - width});
        rings[each]->resizeTo({shape.width + 2 * width, shape.height + 2 * width});
    }
}
