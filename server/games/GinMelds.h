#pragma once
#include <vector>

#include "server/games/Cards.h"

namespace server {

using GinMeld = std::vector<Card>;

/** A hand of Gin Rummy, divided into melds and remaining cards. */
struct GinLayout {
    std::vector<GinMeld> melds;
    std::vector<Card> rest;

    /** The points of the remaining cards. */
    int deadwood() const;
};

/** A card that the opponent adds to a meld of the player who has knocked. */
struct LayOff {
    Card card;
    int meld;
    bool atEnd;
};

/** The opponent's hand after a knock, and the cards that they add to the melds of
 * the player who has knocked. */
struct GinDefence {
    GinLayout layout;
    std::vector<LayOff> layOffs;
    int deadwood = 0;  // the points of the remaining cards, without those in `layOffs`
};

int ginValue(const Card& card);
/** True for three or four cards of a rank, and for a run of at least three cards of a suit. The ace is
 * the lowest card of a run. */
bool isGinMeld(const GinMeld& meld);
/** The layout with the least deadwood. */
GinLayout bestLayout(const std::vector<Card>& hand);
/** The layout with the least deadwood after all cards that fit the melds in `against` have been added to
 * them. */
GinDefence bestDefence(const std::vector<Card>& hand, const std::vector<GinMeld>& against);

}  // namespace server
