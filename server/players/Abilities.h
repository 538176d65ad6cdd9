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
    /** Those that ran out since. */
    void refresh(Player& player) const;

private:
    void tell(const Player& player) const;

    World& world;
};

}  // namespace server
