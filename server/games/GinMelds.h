#pragma once
#include <vector>

#include "server/games/Cards.h"

namespace server {

using GinMeld = std::vector<Card>;

/** How a hand of Gin Rummy lies: in melds, and what is left over. */
struct GinLayout {
    std::vector<GinMeld> melds;
    std::vector<Card> rest;

    /** What the cards left over count. */
    int deadwood() const;
};

/** A card that fits a meld of the player who knocked. */
struct LayOff {
    Card card;
    int meld;
    bool atEnd;
};

/** The other player's answer to a knock. */
struct GinDefence {
    GinLayout layout;
    std::vector<LayOff> layOffs;
    int deadwood = 0;  // without the cards laid off
};

int ginValue(const Card& card);
/** Three or four of a rank, or a rising run of a suit in which the ace is low. */
bool isGinMeld(const GinMeld& meld);
/** With the least deadwood. */
GinLayout bestLayout(const std::vector<Card>& hand);
/** With the least deadwood after all that fits has been laid off. */
GinDefence bestDefence(const std::vector<Card>& hand, const std::vector<GinMeld>& against);

}  // namespace server
