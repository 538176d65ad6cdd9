#include "examples/gallery/Cards.h"

using namespace engine;

Ref<Card> textsCard() {
    const auto card = make<Card>("Texts of all scripts");
    const auto add = [&](const std::string& content, TextStyle style) {
        const auto made = card->add(make<Label>(content, std::move(style)));
        made->setWidth(Card::innerWidth);
        return made;
    };
    add("Pijamalı hasta yağız şoföre çabucak güvendi; Iğdır'dan ışık geldi.", {.size = 17, .wordWrap = true});
    add("أهلاً وسهلاً بكم على الطاولة", {.size = 19, .color = 0xC9D8F5, .align = TextAlign::right});
    add("Ayşe <font color='#FFC94C'>عائشة</font> joined <font color='#5FDB7C'>table 7</font>",
        {.size = 17, .isMarkup = true, .isBold = true});
    add("Players type <b>what they like</b> 👍", {.size = 16, .color = 0xC9D8F5, .align = TextAlign::center});
    add("The longest name that anybody ever gave to a card player", text(17))->setEllipsis(true);
    add("TITLES", {.family = "Impact", .size = 26, .color = 0xFFC94C, .align = TextAlign::center})
        ->setShadow(DropShadow{});
    return card;
}
