#pragma once
#include <deque>
#include <string>

#include "server/saloons/Saloon.h"

namespace server {

class World;

/** The saloons of an edition; who enters and who leaves. */
class Saloons {
public:
    explicit Saloons(World& world);

    std::vector<const Saloon*> ofKind(Saloon::Kind kind) const;
    Saloon* find(int saloonId);
    Saloon& ofQuickGames() { return all.back(); }
    auto begin() { return all.begin(); }
    auto end() { return all.end(); }

    void enter(Player& player, int saloonId);
    /** Without any condition. */
    void join(Player& player, Saloon& saloon);
    void leave(Player& player);

private:
    /** The saloon, everybody in it and its tables, to somebody who has just come in. */
    void tellAbout(const Player& player) const;
    void add(int id, const std::string& name, const std::string& englishName, Saloon::Kind kind, int gold);

    World& world;
    std::deque<Saloon> all;
};

}  // namespace server
