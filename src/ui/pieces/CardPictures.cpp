#include "ui/pieces/CardPictures.h"

#include "assets/Assets.h"
#include "facades/Start.h"

namespace {

using Slot = const engine::TextureRef*;

// The pictures of one suit, in the order of the server's ranks from 1 to 13
#define SUIT(name)                                                                                          \
    {                                                                                                       \
        &Assets::name##_1, &Assets::name##_2, &Assets::name##_3, &Assets::name##_4, &Assets::name##_5,      \
            &Assets::name##_6, &Assets::name##_7, &Assets::name##_8, &Assets::name##_9, &Assets::name##_10, \
            &Assets::name##_11, &Assets::name##_12, &Assets::name##_13                                      \
    }
constexpr Slot modernDeck[4][13] = {SUIT(a0), SUIT(a1), SUIT(a2), SUIT(a3)};
constexpr Slot classicFaces[4][13] = {SUIT(card0), SUIT(card1), SUIT(card2), SUIT(card3)};
#undef SUIT

const engine::TextureRef& back(bool classicDeck, bool small) {
    if (classicDeck) return small ? Assets::B_X_Small : Assets::B_X;
    if (small) return Assets::aB_X_Small;
    return Start::isGin ? Assets::aB_Xblue : Assets::aB_X;
}

}  // namespace

const engine::TextureRef& CardPictures::of(const Card& card, bool classicDeck, bool small) {
    static const engine::TextureRef none;
    if (card.closedCard) return back(classicDeck, small);
    if (card.type == Card::typeJoker) return Assets::a_Joker;
    if (card.type < 0 || card.type > 3 || card.code < 1 || card.code > 13) return none;
    return *(classicDeck ? classicFaces : modernDeck)[card.type][card.code - 1];
}
