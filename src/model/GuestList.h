#pragma once
#include <memory>

#include "engine/controls/Collection.h"

class Player;

/** The players whom we can invite to our table. They are in the saloon but not in a game, and we
 * haven't invited them yet. */
class GuestList {
public:
    using PlayerRecord = std::shared_ptr<Player>;

    GuestList() : players(std::make_shared<engine::Collection>()) {}

    /** The players whom we can invite. The list on the screen shows this collection. New players are added at
     * its end. */
    const std::shared_ptr<engine::Collection> players;

    /** Fills the list with the players who are in the saloon now. */
    void fillAnew();
    /** Call this when the player has entered the saloon, got up, sat down or been invited. Adds the player
     * to the list or removes the player from it. Returns true if we can invite the player now. */
    bool update(const PlayerRecord& player);
    void redraw(const Player& player);
    void remove(const Player& player);
    /** Returns the player's index in the list, or -1. */
    int placeOf(const Player& player) const;
};
