#pragma once
#include <string>

namespace server {

struct Player;
class World;

/** Changes that players make to their own accounts, such as a new name or password. */
class Accounts {
public:
    explicit Accounts(World& world);

private:
    void changeEmail(Player& player, const std::string& address) const;
    void changeName(Player& player, const std::string& name) const;
    void linkSocialAccount(Player& player, const std::string& id, const std::string& token) const;
    void remove(Player& player);

    World& world;
};

}  // namespace server
