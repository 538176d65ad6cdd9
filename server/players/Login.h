#pragma once
#include "server/links/Fields.h"

namespace server {

struct Player;
class Session;
class World;

/** The device tells its name, then somebody signs in; the answer fills the client's lobby. */
class Login {
public:
    explicit Login(World& world);

    /** Clients older than this are sent away. */
    int lowestRelease;
    /** The client must stand the list of options before and after the account. */
    bool optionsFirst = true;

private:
    void signIn(Session& session, const Fields& login);
    /** Null when the way in is barred. */
    Player* findAccount(const Session& session, const Fields& login);
    Player* findEmailAccount(const Session& session, const Fields& login);
    Player* findAppleAccount(const Session& session, const Fields& login);
    Player& newAccount(const std::string& name, std::string Player::*key, const std::string& value);
    void welcome(Player& player);

    World& world;
};

}  // namespace server
