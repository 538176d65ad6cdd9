#pragma once
#include <string>
#include <vector>

#include "server/links/Message.h"

namespace server {

struct Player;
class World;

/** Remembers which players have blocked which other players. */
class Blocks {
public:
    explicit Blocks(World& world);

    bool has(const Player& by, const Player& blocked) const;
    bool isBetween(const Player& one, const Player& other) const {
        return has(one, other) || has(other, one);
    }
    Message listFor(const Player& player) const;
    /** Removes all blocks by and of this player, because the account was deleted. */
    void forget(const Player& player);

private:
    struct Block {
        double row = 0;
        std::string by;
        std::string blocked;
    };

    void change(const Player& player, const std::string& id, bool isBlocked);

    World& world;
    std::vector<Block> blocks;
};

}  // namespace server
