#include "examples/gallery/Cards.h"
#include "examples/gallery/Skins.h"

#include <numbers>

using namespace engine;

namespace {

constexpr double coinSide = 120;

/** Cuts a wedge out of the circle, clockwise from the top. `passed` is the wedge's share
 * of the circle, from 0 to 1. */
void cutWedge(Canvas& mask, double passed) {
    mask.clear();
    if (passed >= 1) return;
    mask.beginFill(white);
    constexpr double middle = coinSide / 2, full = 2 * std::numbers::pi;
    std::vector<Point> fan{{middle, middle}};
    constexpr int corners = 48;
    for (int i = 0; i <= corners; ++i) {
        const double angle = full * (passed + (1 - passed) * i / corners);
        fan.push_back({middle + coinSide * std::sin(angle), middle - coinSide * std::cos(angle)});
    }
    mask.polygon(fan);
}

Ref<Control> tile(const std::string& number, Color ink) {
    const auto made = make<Control>();
    made->resizeTo({58, 82});
    made->add(skins::plate(skins::ivory))->resizeTo({58, 82});
    const auto face = made->add(
        make<Label>(number, TextStyle{.size = 42, .color = ink, .align = TextAlign::center, .isBold = true}));
    face->setWidth(58);
    face->setY(10);
    made->alignPivot();
    return made;
}

}  // namespace

Ref<Card> picturesCard() {
    const auto card = make<Card>("Masks, shadows, skins");
    const auto table = card->add(make<Control>());
    table->resizeTo({Card::innerWidth, 130});

    const auto masked = table->add(make<Container>());
    masked->add(skins::coin());
    const auto mask = make<Canvas>();
    cutWedge(*mask, 0.3);
    masked->setMask(mask);

    const std::pair<const char*, Color> tiles[] = {{"1", 0xD3202F}, {"13", 0x0F6FCB}, {"7", 0x2A3038}};
    for (int i = 0; i < 3; ++i) {
        const auto each = table->add(tile(tiles[i].first, tiles[i].second));
        each->moveTo({180.0 + 72 * i, 66.0 + 6 * std::abs(i - 1)});
        each->setRotation((i - 1) * 0.16);
        each->setShadow(DropShadow{.distance = 6, .alpha = 0.45});
    }

    const auto clock = card->add(line(14));
    clock->add(label("Turn", 16));
    const auto chooser = clock->add(slider());
    chooser->setRange({.minimum = 0, .maximum = 1, .step = 0.01});
    chooser->setValue(0.3);
    chooser->on(Event::change, mask.get(), [chooser, mask] { cutWedge(*mask, chooser->value()); });

    const auto stretched = card->add(line(10));
    for (const Size& size : {Size{40, 30}, Size{120, 30}, Size{184, 44}})
        stretched->add(skins::plate(skins::slim(skins::blue)))->resizeTo(size);
    return card;
}
