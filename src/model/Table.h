#pragma once
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "model/Card.h"
#include "model/Seats.h"
#include "model/TilesInPlay.h"

class Player;

/**
 * One game table of any edition: a row of the saloon's list, or the table that we sit at. A seat is the
 * server's number, 0 to 3; where it is drawn depends on our own seat, and the two seat maps tell that.
 */
class Table {
public:
    using PlayerRecord = std::shared_ptr<Player>;
    using Cards = std::vector<Card>;
    /** As dealt: by slot, with holes where there is no card. */
    using DealtCards = std::vector<std::optional<Card>>;

    // What it is
    // ---------------------------------------------------------------------------------------------

    int saloonID = -1;
    int tableID = -1;
    int hostSeatID = -1;
    std::string tableNamee;
    /** 2 or 4. */
    int playerAmount = -1;
    int howManyPlayersNeededToStart = 4;
    /** Team play: seats 0 and 2 against 1 and 3. */
    bool esliMi = true;
    /** Seconds for one move. */
    int gameSpeed = 20;
    /** The target score as it is shown; the server has codes for it, see setEndPoint. */
    int endPoint = 101;
    int pointGame = 1;
    /** 0 off, 1 on, 2 on until the game starts. */
    int openChatGame = 1;
    /** Okey: 0 is a game without the indicator's bonus. */
    int gostergeli = 1;
    int goldAmount = 100;
    int potAmount = 100;
    bool isPotTable = false;
    int requiresWin = 0, requiresPoint = 0;
    int tournamentIndex = -1;
    bool isQuickGame = false;
    bool isQuickGameCreatedOnlyWithInitialAutoStart = false;
    /** Rummy. */
    bool jokerEnabled = true;
    /** Gin: 1 gin and knock, 2 gin only, 3 the third mode; and the highest deadwood to knock with. */
    int gameMode = 1;
    int knockValue = 10;
    /** 101: assisted, rising thresholds, and what opening takes now. */
    bool withHelp = true;
    bool incremental = false;
    int targetTurnAmount = 1;
    int open101Value = 101;
    int open101DoubleValue = 5;

    /** All that the settings packet of our table changes. */
    void setNewSettings(int chatMode, int endCode, int speed, int indicatorOption, bool teamPlay);
    void setEndPoint(int endCode);
    int getServerEndPoint() const;
    /** How many moves a player may let time out. */
    int getBeingAFKlimitFromGameSpeed() const;
    bool isChatEnabled() const;
    bool isTeamGame() const { return playerAmount != 2; }
    bool isPointGame() const { return pointGame == 1; }
    std::string getChatOnOffText() const;
    std::string getOyuncuSayisiText() const;
    std::string getGameSpeedText() const;
    /** Gin's modes by number; one that doesn't exist reads as the nearest. */
    static std::string getGameModeText(int mode);

    /** Asks for the name, once a table; true when it did. */
    bool requestTableNameFromServer();
    void saveObtainedNameFromServer(int id, const std::string& name);
    std::string getHostNameText() const;
    const std::string& getTableNameText() const { return tableNamee; }

    // Who sits there
    // -----------------------------------------------------------------------------------------

    /** Ours, or -1. */
    int mySeat = -1;
    Seats<PlayerRecord> arrayPlayers;
    /** Ready for the next game. */
    Seats<bool> arrayPlayerReady;
    /** The number of the bot that took the seat over, or -1. */
    Seats<int> isPlayerBot{-1};
    int botAmount = 0;

    /** How many seats there really are, whatever the server said: 0 to 4. */
    int seatCount() const { return std::clamp(playerAmount, 0, Seats<int>::count); }
    /** The players by seat, as many entries as there are seats. */
    std::vector<PlayerRecord> players() const;
    void fillSeatsWithEmptiness();
    void addPlayerToSeat(int seat, PlayerRecord player);
    /** Takes the player away. In a running game a bot takes over. */
    void emptySeat(int seat);
    /** Somebody got up or lost the link for good. In a running game a bot plays on in their name, and the
     * seat is free at its end; Pişti's seats are free at once. */
    void playerLeft(int seat);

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

    // What goes on
    // -------------------------------------------------------------------------------------------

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
    /** Okey and 101: where every tile lies. */
    std::shared_ptr<TilesInPlay> tiles;
    std::vector<Tile> playerTiles() const { return tiles ? tiles->hand() : std::vector<Tile>{}; }

    // Gin and Rummy, by seat, as the server counts
    Seats<int> handCardAmounts{-1};
    Seats<int> totalPoints;
    /** The cards in that player's hand; -1 while unknown, 0 for somebody who isn't here. */
    int getCardAmountOfPlayer(const Player& player) const;
    /** The running total of the player, or of the team. */
    int getTotalPointOfPlayer(const Player& player) const;

    /** The server's status byte: 16 is a running game, else one bit for each ready seat. */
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

    // Pişti's deal
    // -------------------------------------------------------------------------------------------

    /** The pile, bottom first. */
    Cards groundCards;
    /** Our own hand; of the others only how many. */
    Seats<Cards> playerCards;
    /** Of the running deal, by seat. A pişti counts ten. */
    Seats<int> tourNormalPoints, tourPistiPoints, tourCardAmounts;
    /** One entry for each finished deal of the game. */
    Seats<std::vector<int>> gameNormalPointsHistory, gamePistiPointsHistory;
    /** The running deal of the game; -1 before the first. */
    int which52 = -1;
    bool alreadySendCurrentTurnCard = false;

    void newTurnStarting(const Card& faceUp, const DealtCards& hand, int seatToMove);
    void addMidTurnCards(const DealtCards& hand, int seatToMove);
    void removePlayerCard(int seat, const Card& card);
    /** Once a play. */
    void sendPlayCardRequestPacket(int position);
    void updateTurnNormalPoints(const Seats<int>& points) { tourNormalPoints = points; }
    void updateTurnPistiPoints(const Seats<int>& points) { tourPistiPoints = points; }
    void updateTurnCardAmounts(const Seats<int>& amounts) { tourCardAmounts = amounts; }
    void activeTurnFinishedSaveItToHistory();

    int InActiveTurnPistiPointOfPlayer(int seat) const { return tourPistiPoints[seat] * 10; }
    int InActiveTurnNormalPointOfPlayer(int seat) const { return tourNormalPoints[seat]; }
    int InActiveTurnNormalPlusPistiPointOfPlayer(int seat) const {
        return InActiveTurnNormalPointOfPlayer(seat) + InActiveTurnPistiPointOfPlayer(seat);
    }
    /** Of the whole game. */
    int InActiveTurnPlayerTotal(int seat) const;
    int InActiveTurnTeamTotal(int team) const;
    static int whichTeamSeatIn(int seat) { return seat == 1 || seat == 3 ? 1 : 0; }
    int getTeamPointOfPlace(int place) const;
    /** "10 + 5", "20", "7" or "-". */
    static std::string produceSpecialPointString(int pistiPoints, int cardPoints);

private:
    int seatOfAccount(const Player& player) const;

    bool hasRequestedName = false, hasObtainedName = false;
};
