#pragma once
#include "server/EmailChecks.h"
#include "server/GameRounds.h"
#include "server/HousePlayers.h"
#include "server/Lobby.h"
#include "server/Login.h"
#include "server/Players.h"
#include "server/QuickGames.h"
#include "server/Random.h"
#include "server/Requests.h"
#include "server/Saloons.h"
#include "server/Settings.h"
#include "server/TableTalk.h"
#include "server/Tables.h"
#include "server/Wire.h"

namespace server {

/** One edition's accounts, saloons and games, and the rules by which they move. */
class World {
public:
    World(Wire& wire, unsigned seed);

    /** After every change of gold, name, picture, wins or level: to the player and to everybody in the same
     * saloon. */
    void tellNewValues(const Player& player) const;
    /** After an option changed: to everybody who is signed in. */
    void tellSettings() const;
    void pay(Player& player, double gold);
    enum class Link { lost = 0, back = 2 };
    /** The others at the table are told who is away for the moment. */
    void linkChanged(const Player& player, Link state) const;
    /** The login is over and nobody comes back for it. */
    void leavesForGood(Player& player);

    Wire& wire;
    Random random;
    Settings settings;
    Players players;
    Requests requests;
    Lobby lobby;
    Saloons saloons;
    Tables tables;
    GameRounds rounds;
    TableTalk tableTalk;
    HousePlayers house;
    QuickGames quickGames;
    Login login;
    EmailChecks emailChecks;

    /** The faces of the next deal in the order in which they are dealt; 0, and what is not told, is left to
     * chance. */
    std::vector<int> nextDeal;
};

}  // namespace server
