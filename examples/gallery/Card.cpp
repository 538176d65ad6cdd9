#include "examples/gallery/Cards.h"
#include "examples/gallery/Skins.h"

using namespace engine;

Card::Card(const std::string& title) {
    resizeTo(size);
    setLayout(VerticalLayout{.gap = 12, .paddings = {18, 10, 18, 16}});
    setBackground(skins::plate(skins::panel));
    add(label(title, 20, 0xFFD978));
}

TextStyle text(double size, Color color) { return {.size = size, .color = color, .isBold = true}; }

Ref<Label> label(const std::string& content, double size, Color color) {
    return make<Label>(content, text(size, color));
}

Ref<Slider> slider() {
    const auto made = make<Slider>();
    made->resizeTo({260, 20});
    made->setTrack(skins::plate(skins::slim(skins::field)));
    const auto thumb = skins::plate(skins::grip);
    thumb->resizeTo({46, 32});
    made->setThumb(thumb);
    return made;
}

Ref<Group> line(double gap, Align along) {
    const auto made = make<Group>();
    made->setLayout(HorizontalLayout{.gap = gap, .along = along, .across = Align::middle});
    return made;
}
