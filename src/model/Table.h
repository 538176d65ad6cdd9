#pragma once
#include <memory>
#include <set>
#include <string>
#include <vector>

#include "model/GameInPlay.h"
#include "model/Seats.h"
#include "model/TableSettings.h"
#include "model/Tile.h"

class Player;

/**
 * A game table: a row of the saloon's list, or the table where we sit. A seat is the server's number from 0
 * to 3. Its place on the screen depends on our own seat. VSeat() and getSeatIndexFromUIPositionIndex()
 * convert a place to a seat.
 */
class Table : public TableSettings {
public:
    using PlayerRecord = std::shared_ptr<Player>;

    /** The state of the game at our table. Tables in the saloon's list have an object without any data. */
    std::shared_ptr<GameInPlay> game = std::make_shared<GameInPlay>();
    template <class Game>
    std::shared_ptr<Game> gameAs() const {
        return std::dynamic_pointer_cast<Game>(game);
    }

    /** Whether we may write in the table's chat now. This depends on the table's settings, our
     * own settings and our wins. */
    bool isChatEnabled() const;
    /** Requests the table's name once. Returns true if the request was sent. */
    bool requestTableNameFromServer();
    void saveObtainedNameFromServer(int id, const std::string& name);
    bool isNameKnown() const { return hasObtainedName; }
    std::string getHostNameText() const;
    const std::string& getTableNameText() const { return tableNamee; }

    // ---- Seats and players

    /** Our own seat, or -1. */
    int mySeat = -1;
    Seats<PlayerRecord> arrayPlayers;
    /** Whether the player in each seat is ready for the next game. */
    Seats<bool> arrayPlayerReady;
    /** The number of the computer player that has taken over the seat, or -1. */
    Seats<int> isPlayerBot{-1};
    int botAmount = 0;
    /** The accounts that we have invited to this table since we sat down. */
    std::set<std::string> invitedAccounts;

    /** The number of seats. A wrong number from the server is limited to 0 to 4. */
    int seatCount() const { return std::clamp(playerAmount, 0, Seats<int>::count); }
    /** The players by seat, null for an empty seat. The list has as many entries as the table has seats. */
    std::vector<PlayerRecord> players() const;
    void fillSeatsWithEmptiness();
    void addPlayerToSeat(int seat, PlayerRecord player);
    /** Removes the player from the seat. During a game, a computer player takes the seat. */
    void emptySeat(int seat) { emptySeat(seat, gameStarted); }
    void emptySeat(int seat, bool botTakesOver);
    /** Called when a player gets up or loses the connection for good. Each game has
     * its own rule for the seat. */
    void playerLeft(int seat) { game->playerLeft(*this, seat); }

    int getCurrentPlayerAmount() const;
    /** Returns the seat of the player with this index, or -1. */
    int SearchPlayerInTablePlayers(int playerIndex) const;
    bool isSeatFilledByPlayerOrBot(int seat) const;
    int howManyBotIsThereInTable() const;
    int howManyPlayersAreThereWithBots() const;
    /** Returns the player's name, a name such as "Bot 2" for a computer player, or "-" for an empty seat. */
    std::string InActiveTurnNameOfPlayer(int seat) const;
    bool AmIHost() const { return mySeat == hostSeatID; }

    /** Only in Pişti: returns the seat that is shown at this place around the table. Place 0 is ours. */
    int VSeat(int place) const;
    PlayerRecord getPlayerOfPlace(int place) const { return arrayPlayers[VSeat(place)]; }
    /** Only in the landscape games: returns the seat that is shown at this place, from
     * 0 to 3. Place 2 is ours. */
    int getSeatIndexFromUIPositionIndex(int position) const;
    int getUIPositionIndexFromSeatIndex(int seat) const;
    /** Returns the seat whose turn is before this seat's turn. Empty seats are skipped. */
    int getPreviousServerSeatFromThisSeat(int seat) const;

    // ---- The running game

    bool gameStarted = false;
    /** Whether a game has started since we sat down. */
    bool atLeastOneGameStarted = false;
    /** True while a deal is being played. */
    bool turnActive = false;
    /** The seat whose turn it is. The turn began at `playSeatStartMillis` and lasts `turnMillis`. If the
     * start is 0, no time limit is shown. */
    int playSeat = -1;
    double playSeatStartMillis = 0;
    double turnMillis = 0;
    int currentTurn = 1;
    /** The values of `currentTurn` at our last requests to take and to discard a card or tile. Each of these
     * requests is allowed only once in a turn. */
    int lastTakeRequestAtTurn = -1, lastDropRequestAtTurn = -1;
    int remainingTilesOrCards = -1;
    /** True after we have decided to play for pairs in this game. */
    bool goDoubleEnabled = false;
    /** Returns our hand in Okey and 101. The list is empty in the other games. */
    std::vector<Tile> playerTiles() const;
    /** Returns the number of cards in the player's hand: -1 if it is unknown, 0 if the
     * player isn't at this table. */
    int getCardAmountOfPlayer(const Player& player) const;
    /** Returns the points of the player in the running game. In a team game, the
     * partner's points are added. */
    int getTotalPointOfPlayer(const Player& player) const;
    /** Only in Pişti: returns the points of team 0 (seats 0 and 2) or team 1 (seats 1 and 3). */
    int InActiveTurnTeamTotal(int team) const;
    static int whichTeamSeatIn(int seat) { return seat == 1 || seat == 3 ? 1 : 0; }
    int getTeamPointOfPlace(int place) const;

    /** The bit of the server's status byte that is set while a game is running. If it isn't set, the byte
     * has a bit for each seat that is ready. */
    static constexpr int gameRuns = 16;
    void setGameStartStatus(int status);
    void newGameStartingNow();
    /** Ends the game. If a computer player has replaced a player who left, the seat becomes free. */
    void gameFinished();
    bool isServerSeatGreen(int seat) const;
    bool isAllPlayersReadyToStartGame() const;
    bool amIReadyToStartGame() const { return arrayPlayerReady[mySeat]; }

    static constexpr int nextSeat = -7;
    void setNextPlaySeat(double moveMillis = 20000, int seat = nextSeat);
    void setCurrentSeatRemainingTime(double remainingMillis = 20000);
    void deactivePlaySeatStartMillis() { playSeatStartMillis = 0; }

private:
    int seatOfAccount(const Player& player) const;

    bool hasRequestedName = false, hasObtainedName = false;
};
