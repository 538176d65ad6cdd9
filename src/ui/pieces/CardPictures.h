#pragma once
#include "engine/drawing/Texture.h"
#include "model/Card.h"

/** Finds the picture of a card in the modern or the classic deck. */
class CardPictures {
public:
    /** Returns the picture of a card, or an empty reference if the deck has no such card. */
    static const engine::TextureRef& of(const Card& card, bool classicDeck, bool small);
};
