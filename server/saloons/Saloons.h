#pragma once
#include <list>
#include <string>

#include "server/saloons/Saloon.h"

namespace server {

class World;

/** The saloons of an edition. Players enter and leave them here. */
class Saloons {
public:
    explicit Saloons(World& world);

    std::vector<const Saloon*> ofKind(Saloon::Kind kind) const;
    Saloon* find(int saloonId);
    Saloon& ofQuickGames();
    auto begin() { return all.begin(); }
    auto end() { return all.end(); }

    /** Opens a private saloon for friends. It closes some time after the last player has left. */
    Saloon& openPrivate();
    /** The private saloon with this code, or null. */
    Saloon* findByCode(std::string_view code);

    /** Lets the player enter if all conditions are met. Otherwise, the player is informed of the reason. */
    void enter(Player& player, Saloon& saloon);
    /** Brings the player into the saloon without checking any condition. */
    void join(Player& player, Saloon& saloon);
    void leave(Player& player);

private:
    /** Sends the saloon, its players and its tables to a player who has just entered. */
    void tellAbout(const Player& player) const;
    Saloon& add(int id, const std::string& name, const std::string& englishName, Saloon::Kind kind, int gold);
    void closeLater(Saloon& saloon);

    World& world;
    std::list<Saloon> all;
    int lastPrivateId;
};

}  // namespace server
