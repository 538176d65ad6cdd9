#pragma once

namespace server {

struct Player;
class World;

/** The paid abilities `elite`, `shield` and `boost`. This server sells nothing, so an ability can only be
 * granted by a command. */
class Abilities {
public:
    enum class Kind { elite, shield, boost };

    explicit Abilities(World& world) : world(world) {}

    /** Gives the player an ability, which ends after this time. 0 ends it at once. */
    void grant(Player& player, Kind kind, double milliseconds);
    /** Must be called when the player signs in. From then on, each ability is switched off as soon as its
     * time is over. */
    void watch(Player& player);

private:
    /** Updates which abilities are switched on now. Returns true if one of them has changed. */
    bool refresh(Player& player) const;
    void tell(const Player& player) const;

    World& world;
};

}  // namespace server
