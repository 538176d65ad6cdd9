#include "ui/GoldAmount.h"

#include "ui/DesignUnits.h"

GoldAmount::GoldAmount(Container& parent, Point place, const Look& look)
    : look(look),
      coin(addPicture(parent, Assets::gold, {0, 0, look.coin, look.coin})),
      text(parent, {0, 0, look.width}, {.sizes = look.sizes, .color = look.color, .align = TextAlign::left}) {
    moveTo(place);
}

void GoldAmount::show(const std::string& amount) { text.show(amount); }

void GoldAmount::setVisible(bool value) {
    coin->setVisible(value);
    text.setVisible(value);
}

void GoldAmount::moveTo(Point place) {
    coin->moveTo(inWholeUnits(Point{place.x, place.y - look.coin / 2}));
    text.moveTo(place.x + look.coin + look.gap, place.y);
}

void GoldAmount::centreOn(Point middle) {
    moveTo({middle.x - (look.coin + look.gap + text.textWidth()) / 2, middle.y});
}
