#pragma once
#include "server/Random.h"
#include "server/Settings.h"
#include "server/clubs/Clubs.h"
#include "server/events/Events.h"
#include "server/games/GameRounds.h"
#include "server/games/Stakes.h"
#include "server/links/Requests.h"
#include "server/links/Wire.h"
#include "server/players/Abilities.h"
#include "server/players/Accounts.h"
#include "server/players/Blocks.h"
#include "server/players/EmailChecks.h"
#include "server/players/Friends.h"
#include "server/players/HousePlayers.h"
#include "server/players/Login.h"
#include "server/players/PasswordQueue.h"
#include "server/players/Players.h"
#include "server/players/PrivateTalk.h"
#include "server/saloons/Invitations.h"
#include "server/saloons/Lobby.h"
#include "server/saloons/Preparation.h"
#include "server/saloons/QuickGames.h"
#include "server/saloons/Saloons.h"
#include "server/saloons/TableTalk.h"
#include "server/saloons/Tables.h"
#include "server/storage/Store.h"

namespace server {

/** The accounts, saloons and games of one edition, and the rules for them. */
class World {
public:
    /** Loads all data from the file, and saves changes there. If `file` is empty, nothing is kept
     * after the server ends. */
    World(Wire& wire, unsigned seed, const std::filesystem::path& file);
    ~World();

    /** Sends the player's gold, name, picture, wins and level to everybody in the same saloon and to the
     * player. Must be called after one of them has changed. */
    void tellNewValues(const Player& player) const;
    /** Sends the options to everybody who is signed in. Must be called after an option has changed. */
    void tellSettings() const;
    /** Gives the player gold. A negative amount takes gold away, but never more than the player has. */
    void pay(Player& player, double gold);
    /** Takes the price from the player's gold. Returns false, and takes nothing, if the player
     * has too little gold. */
    [[nodiscard]] bool buy(Player& player, double price);
    enum class Link { lost = 0, back = 2 };
    /** Informs the other players at the table that this player has lost or restored the connection. */
    void linkChanged(const Player& player, Link state);
    /** Removes the player from the table, the saloon, quick games and tournaments, because the login has
     * ended for good. */
    void leavesForGood(Player& player);
    /** Must be called after the clock was moved forward. Sends the players the new state of events that
     * depend on the time. At the next start, the server moves its clock forward again, so that no saved date
     * is in the future. */
    void clockMoved(double milliseconds);
    /** True if nobody is signed in, and no seat is kept for a player who has lost the connection. */
    bool isDeserted();

    Wire& wire;
    Random random;
    Settings settings;
    Store store;
    Players players;
    PasswordQueue passwords;
    Requests requests;
    Friends friends;
    Blocks blocks;
    Abilities abilities;
    Accounts accounts;
    Clubs clubs;
    PrivateTalk privateTalk;
    Lobby lobby;
    Saloons saloons;
    Tables tables;
    Events events;
    GameRounds rounds;
    Stakes stakes;
    Preparation preparation;
    TableTalk tableTalk;
    Invitations invitations;
    HousePlayers house;
    QuickGames quickGames;
    Login login;
    EmailChecks emailChecks;

    /** The tiles or cards of the next deal, in the order in which they are dealt. Those that are 0 or missing
     * are chosen at random. */
    std::vector<int> nextDeal;

private:
    void saveSoon();

    double clockMovedBy = 0;
    Timer saving;
};

}  // namespace server
