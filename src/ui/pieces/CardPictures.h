#pragma once
#include "engine/drawing/Texture.h"
#include "model/Card.h"

/** Which picture of the two decks shows a card. */
class CardPictures {
public:
    /** An empty slot for a card that no deck has. */
    static const engine::TextureRef& of(const Card& card, bool classicDeck, bool small);
};
