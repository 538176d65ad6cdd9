#pragma once

namespace server {

struct Player;
class Table;
class World;

/** Whoever sits at a table asks others of the saloon to join them. */
class Invitations {
public:
    explicit Invitations(World& world);

    /** One of the house's tables asks this player. False: there is none in the player's saloon. */
    bool comeFromTheHouse(const Player& guest) const;

private:
    void invite(const Player& player, const Player& guest) const;

    World& world;
};

}  // namespace server
