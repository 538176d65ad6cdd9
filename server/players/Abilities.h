#pragma once

namespace server {

struct Player;
class World;

/** What members of the house pay for elsewhere: here a command grants it. */
class Abilities {
public:
    enum class Kind { elite, shield, boost };

    explicit Abilities(World& world) : world(world) {}

    /** For so long from now; 0 ends it. */
    void grant(Player& player, Kind kind, double milliseconds);
    /** To be called when the player comes: what ran out is off, and the rest will be at its time. */
    void watch(Player& player);

private:
    /** True: something changed. */
    bool refresh(Player& player) const;
    void tell(const Player& player) const;

    World& world;
};

}  // namespace server
