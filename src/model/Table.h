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
 * One game table of any edition: a row of the saloon's list, or the table that we sit at. A seat is the
 * server's number, 0 to 3; where it is drawn depends on our own seat, and the two seat maps tell that.
 */
class Table : public TableSettings {
public:
    using PlayerRecord = std::shared_ptr<Player>;

    /** Our table's own game; in a row of the saloon's list there is nothing to know. */
    std::shared_ptr<GameInPlay> game = std::make_shared<GameInPlay>();
    template <class Game>
    std::shared_ptr<Game> gameAs() const {
        return std::dynamic_pointer_cast<Game>(game);
    }

    /** Whether the table's settings and our own let us write now. */
    bool isChatEnabled() const;
    /** Asks for the name, once a table; true when it did. */
    bool requestTableNameFromServer();
    void saveObtainedNameFromServer(int id, const std::string& name);
    /** Else it goes by the name of its host. */
    bool isNameKnown() const { return hasObtainedName; }
    std::string getHostNameText() const;
    const std::string& getTableNameText() const { return tableNamee; }

    // ---- Who sits there

    /** Ours, or -1. */
    int mySeat = -1;
    Seats<PlayerRecord> arrayPlayers;
    /** Ready for the next game. */
    Seats<bool> arrayPlayerReady;
    /** The number of the bot that took the seat over, or -1. */
    Seats<int> isPlayerBot{-1};
    int botAmount = 0;
    /** Whom we have asked to this table since we sat down. */
    std::set<std::string> invitedAccounts;

    /** How many seats there really are, whatever the server said: 0 to 4. */
    int seatCount() const { return std::clamp(playerAmount, 0, Seats<int>::count); }
    /** The players by seat, as many entries as there are seats. */
    std::vector<PlayerRecord> players() const;
    void fillSeatsWithEmptiness();
    void addPlayerToSeat(int seat, PlayerRecord player);
    /** Takes the player away. In a running game a bot takes over. */
    void emptySeat(int seat) { emptySeat(seat, gameStarted); }
    void emptySeat(int seat, bool botTakesOver);
    /** Somebody got up or lost the link for good: what becomes of the seat is the game's rule. */
    void playerLeft(int seat) { game->playerLeft(*this, seat); }

    int getCurrentPlayerAmount() const;
    /** The seat of the player with that index, or -1. */
    int SearchPlayerInTablePlayers(int playerIndex) const;
    bool isSeatFilledByPlayerOrBot(int seat) const;
    int howManyBotIsThereInTable() const;
    int howManyPlayersAreThereWithBots() const;
    /** The player's name, "Bot 2", or "-". */
    std::string InActiveTurnNameOfPlayer(int seat) const;
    bool AmIHost() const { return mySeat == hostSeatID; }

    /** Pişti: the seat at a badge place; place 0 is ours. */
    int VSeat(int place) const;
    PlayerRecord getPlayerOfPlace(int place) const { return arrayPlayers[VSeat(place)]; }
    /** The other editions: the seat at one of four places around the rack; place 2 is ours. */
    int getSeatIndexFromUIPositionIndex(int position) const;
    int getUIPositionIndexFromSeatIndex(int seat) const;
    /** Who plays before that seat. */
    int getPreviousServerSeatFromThisSeat(int seat) const;

    // ---- What goes on

    bool gameStarted = false;
    /** Since we sat down. */
    bool atLeastOneGameStarted = false;
    /** A deal is in play. */
    bool turnActive = false;
    /** Whose move it is, since when and for how long, in milliseconds. A start of 0 times nothing. */
    int playSeat = -1;
    double playSeatStartMillis = 0;
    double turnMillis = 0;
    int currentTurn = 1;
    /** The turns of our last requests: one take and one drop a turn. */
    int lastTakeRequestAtTurn = -1, lastDropRequestAtTurn = -1;
    int remainingTilesOrCards = -1;
    /** We play for pairs. */
    bool goDoubleEnabled = false;
    /** Okey and 101: our hand. */
    std::vector<Tile> playerTiles() const;
    /** The cards in that player's hand; -1 while unknown, 0 for somebody who isn't here. */
    int getCardAmountOfPlayer(const Player& player) const;
    /** The running total of the player, or of the team. */
    int getTotalPointOfPlayer(const Player& player) const;
    /** Pişti, where seats 0 and 2 play together: team 0 or 1, and the one of a badge's place. */
    int InActiveTurnTeamTotal(int team) const;
    static int whichTeamSeatIn(int seat) { return seat == 1 || seat == 3 ? 1 : 0; }
    int getTeamPointOfPlace(int place) const;

    /** In the server's status byte; without it there is a bit for each seat that is ready. */
    static constexpr int gameRuns = 16;
    void setGameStartStatus(int status);
    void newGameStartingNow();
    /** Where a bot played on, the seat is free now. */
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
