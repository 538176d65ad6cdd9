#pragma once
#include <string>
#include <vector>

#include "server/links/Message.h"

namespace server {

struct Player;
class World;

/** Who asked whom to be friends, and who said yes. Every change is told to both. */
class Friends {
public:
    explicit Friends(World& world);

    /** Friends and open requests. */
    Message listFor(const Player& player) const;
    void tellOnline(const Player& player, bool isOnline) const;
    /** False: they are friends, or one has asked already. */
    bool ask(const Player& from, const Player& to);
    /** The account is gone. */
    void forget(const Player& player);
    /** Ids of everybody that somebody has asked or been asked by. */
    std::vector<std::string> everybody() const;

private:
    struct Friendship {
        double row = 0;
        std::string from;
        std::string to;
        bool isAccepted = false;

        bool concerns(const std::string& id) const { return from == id || to == id; }
        const std::string& other(const std::string& id) const { return from == id ? to : from; }
    };

    Friendship* find(double row);
    Friendship* between(const std::string& one, const std::string& other);
    void end(const Friendship& friendship);
    void askedByPlayer(Player& player, const std::string& id);
    void answer(Player& player, double row, bool isAccepted);
    void tellBoth(const Friendship& friendship) const;

    World& world;
    std::vector<Friendship> friendships;
    double lastRow = 0;  // a late answer to an ended one must not find another
};

}  // namespace server
