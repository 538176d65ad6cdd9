#pragma once
#include <deque>
#include <string_view>

#include "server/Edition.h"
#include "server/players/Player.h"
#include "server/storage/Store.h"

namespace server {

/** All accounts of an edition, and the computer players. */
class Players {
public:
    Players(Edition edition, Store& store);

    /** Must be called after the data file was loaded. Finds the highest account number, which older
     * files don't contain. */
    void settle();

    /** Creates an account with a new id. Ids of deleted accounts aren't used again, because old chat lines
     * still contain them. A name that is too long is shortened, so that lists with it fit into a packet. */
    Player& add(std::string_view name, double now);
    /** Creates a player without an id and a name. The caller has to set them. */
    Player& addNobody(double now);
    /** Deletes the account, so that nobody can find it or sign in to it. The player object remains, because
     * the player may still sit in a running game. */
    void remove(Player& player);
    Player* find(int index);
    /** Finds an account by a text that is different for each account, such as the id. An empty
     * text finds nothing. */
    Player* findBy(std::string Player::*key, std::string_view value);
    /** Finds an account by its e-mail address. Capital and small letters are treated as equal. */
    Player* findByEmail(const std::string& address);

    auto begin() { return all.begin(); }
    auto end() { return all.end(); }
    auto begin() const { return all.begin(); }
    auto end() const { return all.end(); }

private:
    Edition edition;
    std::deque<Player> all;
    int lastNumber = 0;  // the number in the newest account's id
};

}  // namespace server
