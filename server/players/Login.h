#pragma once
#include "server/links/Fields.h"

namespace server {

struct Player;
class Session;
class World;

/** Signs players in. The client first sends the name of its device, then the login. The answer contains
 * everything that the lobby shows. */
class Login {
public:
    explicit Login(World& world);

    /** Clients with a lower release number can't sign in. */
    int lowestRelease;
    /** If true, the options are sent before the account data, otherwise after them. Clients
     * must accept both. */
    bool optionsFirst = true;

private:
    void signIn(Session& session, const Fields& login);
    /** The player's account, which is created if necessary. Null if the login is refused. */
    Player* findAccount(const Session& session, const Fields& login);
    Player* findEmailAccount(const Session& session, const Fields& login);
    Player* findAppleAccount(const Session& session, const Fields& login);
    Player& newAccount(const std::string& name, std::string Player::*key, const std::string& value);
    void welcome(Player& player);

    World& world;
};

}  // namespace server
