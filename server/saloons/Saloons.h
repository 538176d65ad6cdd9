#pragma once
#include <list>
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
    Saloon& ofQuickGames();
    auto begin() { return all.begin(); }
    auto end() { return all.end(); }

    /** Where friends meet; it closes when they have been gone for a while. */
    Saloon& openPrivate();
    /** Null: no private saloon has this code. */
    Saloon* findByCode(std::string_view code);

    /** Lets in whoever may come in, and tells the others why not. */
    void enter(Player& player, Saloon& saloon);
    /** Without any condition. */
    void join(Player& player, Saloon& saloon);
    void leave(Player& player);

private:
    /** The saloon, everybody in it and its tables, to somebody who has just come in. */
    void tellAbout(const Player& player) const;
    Saloon& add(int id, const std::string& name, const std::string& englishName, Saloon::Kind kind, int gold);
    void closeLater(Saloon& saloon);

    World& world;
    std::list<Saloon> all;
    int lastPrivateId;
};

}  // namespace server
