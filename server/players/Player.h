#pragma once
#include <array>
#include <cstdlib>
#include <set>
#include <string>
#include <string_view>

#include "server/Timers.h"
#include "server/links/Message.h"
#include "server/players/Password.h"

namespace server {

class Session;
struct Saloon;
class Table;

/** In characters. */
inline constexpr std::size_t longestPlayerName = 30;
/** The longest id of a player in another service, in bytes. */
inline constexpr std::size_t longestForeignId = 64;

/** Sent to other players in place of a player's social id, which must stay secret. */
inline constexpr std::string_view hiddenId;

/** A player's account, and where the player is now. Computer players have no session. */
struct Player {
    explicit Player(int index) : index(index) {}
    Player(const Player&) = delete;
    Player& operator=(const Player&) = delete;

    /** Sends a packet to the player's client. Does nothing if the player isn't signed in. */
    void tell(const Message& message) const;
    /** Shows the player a message in the player's language. */
    void warn(std::string_view turkish, std::string_view english) const;
    bool readsTurkish() const { return language == 0; }
    /** The number of the account, or 0 for a computer player. It never changes, while `index` can be another
     * one after each start. */
    int number() const { return id.starts_with('p') ? std::atoi(&id[1]) : 0; }
    /** True if the account was deleted. If this happens during a game, the player object keeps its seat
     * until the game ends. */
    bool isDeleted() const { return id.empty(); }
    bool isOnline() const { return session || (isHouse && saloon); }
    /** True if the player is signed in, but has lost the connection and may return. */
    bool isAway() const;
    /** True if the client has so much unread data that the server sends it no more chat lines and lists. */
    bool isBehind() const;

    const int index;
    std::string id;
    std::string name;

    // These fields contain the ways in which the player can sign in.
    std::string guestDevice;
    std::set<std::string> devices;  // on which the player has signed in
    std::string email;
    Password password;
    std::string socialId;  // secret: anybody who knows it can sign in
    std::string appleId;
    std::string banned;  // the reason for a ban, or empty

    // These fields contain the player's results and rewards.
    double gold = 0;
    double highestGold = 0;
    int wins = 0;
    int losses = 0;
    int gamesLeft = 0;
    int knocks = 0;  // this and the next two: only in Gin Rummy
    int gins = 0;
    int undercuts = 0;
    int level = 1;
    int experience = 0;   // collected since the player reached this level
    double questDay = 0;  // the day of the next two values, in days since 1970
    int gamesToday = 0;
    std::array<bool, 6> questsTaken{};
    int league = 0;               // this week's league; 0 is the lowest
    std::array<int, 6> medals{};  // the number of medals in each league
    double startTime = 0;
    double nextFreeGold = 0;
    Timer freeGold;  // informs the player when free gold is available

    struct Ability {
        double until = 0;
        bool isOn = false;
    };
    Ability elite, shield, boost;

    // These fields contain the settings that the player has chosen.
    int avatar = 0;
    int language = 0;
    bool tableChat = true;
    bool invitations = true;
    std::array<int, 5> sounds{1, 1, 1, 0, 0};

    // These fields contain the player's login, saloon and table. A missing one is null.
    Session* session = nullptr;
    Saloon* saloon = nullptr;
    Table* table = nullptr;
    bool isHouse = false;
};

/** The experience that a player needs in total to rise from this level to the next one. */
int experienceNeeded(const Player& player);

}  // namespace server
