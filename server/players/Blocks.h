#pragma once
#include <string>
#include <vector>

#include "server/links/Message.h"

namespace server {

struct Player;
class World;

/** Who wants to hear nothing more from whom. */
class Blocks {
public:
    explicit Blocks(World& world);

    bool has(const Player& by, const Player& blocked) const;
    bool isBetween(const Player& one, const Player& other) const {
        return has(one, other) || has(other, one);
    }
    Message listFor(const Player& player) const;
    /** The account is gone. */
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
