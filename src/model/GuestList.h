#pragma once
#include <memory>

#include "engine/controls/Collection.h"

class Player;

/** Whom we can invite to our table: the players of the saloon who aren't in a game, each of them once. */
class GuestList {
public:
    using PlayerRecord = std::shared_ptr<Player>;

    GuestList() : players(std::make_shared<engine::Collection>()) {}

    /** For a list to show, the latest at its end. */
    const std::shared_ptr<engine::Collection> players;

    /** With everybody who is in the saloon now. */
    void fillAnew();
    /** Somebody came, got up, sat down or was invited: true when the player can be invited now. */
    bool update(const PlayerRecord& player);
    void redraw(const Player& player);
    void remove(const Player& player);
    /** Where the player stands, or -1. */
    int placeOf(const Player& player) const;
};
