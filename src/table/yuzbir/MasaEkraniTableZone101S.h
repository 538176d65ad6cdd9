// The table of 101. Its functions are in several files: Layout.cpp builds the table, TurnView.cpp rearranges
// it when our turn begins or ends, Deal.cpp begins a game, Turns.cpp handles takes and discards,
// GameEvents.cpp reads the packets about melds, Melds.cpp makes our moves, and Ending.cpp shows the result.
#pragma once
#include "model/GameEndings.h"
#include "model/TilesOf101.h"
#include "table/tiles/TileTableZone.h"

class NotificationZone2S;
class ButtonNotificationRound;
class RoundScoreArea;
class TurnBar;

/**
 * In our turn, a large board with all melds covers the upper part of the table. In the turns of the other
 * players, the board is smaller, and their badges and discards are visible. Our melds are shown at once, but
 * the client sends them to the server only together with our discard.
 */
class MasaEkraniTableZone101S : public TileTableZone {
public:
    void masayaGiriliyor() override;
    void dropWaitingResult() override;
    void refreshAllKisiGostericiler() override;
    void refreshClubNotificationCount() override;
    void chatMesajiGeldi(int seat, const std::string& text, int emoji) override;

    void arrived_packetCodeGameCurrentStatus(Body& body) override;
    bool arrived_packetCodeGameEndGeneralPoints(Body& body) override;

    void arrived_packetCode101IWillOpen(Body& body);
    void arrived_packetCode101UndoDropTileAction(Body& body);
    void arrived_packetCode101OpenMeld(Body& body);
    void arrived_packetCode101GameEvent(Body& body);

protected:
    void initialize() override;

private:
    enum class Order { runsAndSets, pairs };
    enum class Refusable { melds, pairs };

    // Implemented in Layout.cpp
    void addInfoRow();
    void addRack();
    void addMeldButtons();
    void addMeldBoxes();
    void addScores();
    void addTileLayer();
    void addNotices();
    void placeAll();
    void placePiles();
    void placeScores();
    /** Shows the points or pairs with which each player has opened, and their penalties. */
    void refreshScoreAndPenaltyRounds();
    void refreshTexts();
    void refreshTopLeftArea() override;

    // Implemented in TurnView.cpp
    bool isGameShown() const;
    bool isOurTurnShown() const;
    void refreshView();
    void placeBadges();
    void placeBoard();
    void placePile();
    void placeMeldButtons();
    void placeCornerButtons();
    void showSeats();
    Point placeFor(const TileInfo& info) const override;
    void showTiles(double seconds = TilesOnTable::flightSeconds) override;
    void showMelds();
    bool showsTileGlows() const override { return !waitingEnding; }
    bool mayDiscardNow() const override { return !game101().mustMeldFirst(); }

    // Implemented in Deal.cpp
    void clearTable() override;
    void begin(const Deal& deal) override;
    struct RunningGame;
    RunningGame readRunningGame(Body& body, int seats) const;
    void order(Order how);
    TilesOf101& game101() const;

    static constexpr double flightSeconds = 0.5;
    double toldFlightSeconds() const override { return flightSeconds; }

    // Implemented in Turns.cpp
    void takenByUs(WireArea area, const Tile& tile) override;
    void discarded(const Tile& tile) override;
    void missedOurTurn() override;
    void turnPassedOn() override;
    std::string reportOfDiscard(const Tile& tile) const override;
    void rollBack();
    // Texts for the usage log
    std::string rackState() const;
    std::string state() const;

    // Implemented in GameEvents.cpp
    void timeChanged(Body& body);
    void playerOpened(Body& body);
    void targetsRaised(Body& body);
    void penaltyCame(Body& body);
    void tileAdded(Body& body);
    /** Adds a tile of another player to a meld. If the tile replaces an okey, `okeySet` is the server's
     * number for this okey, which flies to that player. */
    void addTile(const Tile& tile, const TilesOf101::Meld& meld, bool isAtEnd, int okeySet);
    /** A meld as the server has sent it. */
    struct ToldMeld {
        bool isSet, isPair;
        std::vector<Tile> tiles;
    };
    static ToldMeld readMeld(Body& body);
    /** Lays a meld on the board. Its tiles fly there from the badge of this seat, or from the middle of the
     * table if the seat is unknown. */
    void layMeld(const ToldMeld& told, int seat);
    Point centreOfBadgeForMelds(int seat) const;
    std::vector<Record> layFrom(int seat, const std::vector<Tile>& tiles, int area);
    void showCenterNotification(const std::string& text);
    /** Computes the points of our rack, and shows them together with the points that are needed to open. */
    void refreshMeldPoints();
    void refreshMeldTargetTexts();
    /** Finds the tiles that fit a meld on the table. Call this after every change of the melds or the
     * rack. */
    void calculateAddables();

    // Implemented in Melds.cpp
    void sendTake(WireArea area) override;
    bool play(const TileWidget& tile) override;
    void placedOnRack() override { refreshMeldPoints(); }
    bool discard(const TileWidget& tile);
    void sendBatch();
    void announce(int code);
    bool mayMeld();
    void lay(Refusable what);
    /** Adds this tile to the meld on which the player has dropped it. Without a tile, adds any tile of our
     * rack that fits a meld, preferably one that replaces an okey. */
    bool addToMeld(const GenericTileS* tile = nullptr);
    bool mayAdd() const { return isOurTurn() && isTaken() && !isDiscarded() && game101().hasOpened(); }
    void gatherBack();
    void followHeldTile();
    bool isOverMelds(const GenericTileS& tile) const;
    /** The meld that the tile would join if the player released it now, or null if it doesn't fit there. */
    const TilesOf101::Addable* placeUnder(const GenericTileS& tile) const;
    /** The area of the row that contains this meld on the board. */
    Rectangle rowOf(const TilesOf101::Meld& meld) const;

    // Implemented in Ending.cpp
    void showEndingPanel();

    std::optional<GameEnding101> waitingEnding;
    Running endingCall;
    double lastIWillAddSendTime = 0;
    std::size_t lastUsedNotifyZone = 2;

    Ref<Image> board, layoffArea, layoffAreaGreenRowVisible;
    Ref<MButton> menuButton, chatButton, pairsButton, runsButton, buttonUndoTakeLeft;
    enum MeldButton : std::size_t { layMelds, layPairs, addOne, gatherBackButton };
    std::array<Ref<MButton>, 4> meldButtons;
    Ref<ButtonNotificationRound> buttonNotificationRound;

    Ref<Container> topLeftInfoAreas, potArea;
    Ref<Label> goldLabel, potLabel;
    std::array<Ref<Label>, 3> ruleLabels;

    Ref<Container> deadwoodLayer, meldTargetLayer, scoreAndPenaltyLayer;
    Ref<Image> deadwoodLayerSeperator;
    Ref<Label> deadwoodLabel1, deadwoodLabel2, deadwoodLabelBig, meldTargetLabel1, meldTargetLabel2;
    std::array<Ref<RoundScoreArea>, places> meldRoundScores, penaltyRoundScores;
    std::array<Ref<NotificationZone2S>, 3> notifyZones;
    Ref<TurnBar> turnBar;

    /** The place of each laid tile on the large board. placeFor() converts it for the small board. */
    std::map<const TileInfo*, Point> meldPlaces;
};
