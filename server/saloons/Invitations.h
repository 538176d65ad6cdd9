#pragma once

namespace server {

struct Player;
class Table;
class World;

/** Players at a table can invite other players of the saloon to join them. */
class Invitations {
public:
    explicit Invitations(World& world);

    /** Invites this player to a table of the same saloon that waits for players. Returns false if there is no
     * such table, or if the player can't be invited now. */
    bool comeFromTheHouse(const Player& guest) const;

private:
    void invite(const Player& player, const Player& guest) const;

    World& world;
};

}  // namespace server
