// The table of 101. Layout builds it, TurnView arranges it anew for our turn and for the others', Deal and
// Turns bring what the server says of tiles, GameEvents what it says of melds, Melds makes our moves with
// them, Ending shows the result.
#pragma once
#include "model/GameEndings.h"
#include "model/TilesOf101.h"
#include "table/tiles/TileTableZone.h"

class NotificationZone2S;
class ButtonNotificationRound;
class RoundScoreArea;
class TurnBar;

/**
 * On our turn the board with everybody's melds grows over the upper part of the table; on the others' turns
 * their seats and discards show. What we lay shows at once, and goes to the server in one batch with our
 * discard.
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

    // Layout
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
    /** What everybody opened with, and their penalties. */
    void refreshScoreAndPenaltyRounds();
    void refreshTexts();
    void refreshTopLeftArea() override;

    // TurnView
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

    // Deal
    void clearTable() override;
    void begin(const Deal& deal) override;
    struct RunningGame;
    RunningGame readRunningGame(Body& body, int seats) const;
    void order(Order how);
    TilesOf101& game101() const;

    // Turns
    static constexpr double flightSeconds = 0.5;
    double toldFlightSeconds() const override { return flightSeconds; }
    void takenByUs(WireArea area, const Tile& tile) override;
    void discarded(const Tile& tile) override;
    void missedOurTurn() override;
    void turnPassedOn() override;
    std::string reportOfDiscard(const Tile& tile) const override;
    void rollBack();
    // For the usage log
    std::string rackState() const;
    std::string state() const;

    // GameEvents
    void timeChanged(Body& body);
    void playerOpened(Body& body);
    void targetsRaised(Body& body);
    void penaltyCame(Body& body);
    void tileAdded(Body& body);
    /** By somebody else; the okey with that number, if any, goes to them. */
    void addTile(const Tile& tile, const TilesOf101::Meld& meld, bool isAtEnd, int okeySet);
    /** A meld as the server tells it. */
    struct ToldMeld {
        bool isSet, isPair;
        std::vector<Tile> tiles;
    };
    static ToldMeld readMeld(Body& body);
    /** Its tiles fly from that seat, or from the middle of the table. */
    void layMeld(const ToldMeld& told, int seat);
    Point centreOfBadgeForMelds(int seat) const;
    std::vector<Record> layFrom(int seat, const std::vector<Tile>& tiles, int area);
    void showCenterNotification(const std::string& text);
    /** Counts what the rack is worth, and shows it with the targets. */
    void refreshMeldPoints();
    void refreshMeldTargetTexts();
    /** After melds or rack have changed: what fits where. */
    void calculateAddables();

    // Melds
    void sendTake(WireArea area) override;
    bool play(const TileWidget& tile) override;
    void placedOnRack() override { refreshMeldPoints(); }
    bool discard(const TileWidget& tile);
    void sendBatch();
    void announce(int code);
    bool mayMeld();
    void lay(Refusable what);
    /** Without a tile, the one that gains most. */
    bool addToMeld(const GenericTileS* tile = nullptr);
    bool mayAdd() const { return isOurTurn() && isTaken() && !isDiscarded() && game101().hasOpened(); }
    void gatherBack();
    void followHeldTile();
    bool isOverMelds(const GenericTileS& tile) const;
    /** What a tile joins when it is let go now; nothing when it doesn't fit there. */
    const TilesOf101::Addable* placeUnder(const GenericTileS& tile) const;
    /** The row of the board in which it lies. */
    Rectangle rowOf(const TilesOf101::Meld& meld) const;

    // Ending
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

    /** Where each tile of the melds lies on the board, in its own units. */
    std::map<const TileInfo*, Point> meldPlaces;
};
