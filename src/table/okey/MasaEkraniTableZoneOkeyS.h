// The table of Okey. Layout builds it, Deal and Turns bring what the server says, Input and Finish make our
// moves, Order sorts the rack, Reports tells what to look at when something went wrong.
#pragma once
#include "model/GameEndings.h"
#include "rules/OkeyCompletedHandChecker.h"
#include "table/tiles/TileRack.h"
#include "table/tiles/TileTableZone.h"

/**
 * Our take and our discard show at once and wait for the server's echo, which confirms them or puts them
 * back. A tile that is taken keeps the area that it came from until then.
 */
class MasaEkraniTableZoneOkeyS : public TileTableZone {
public:
    static constexpr int endingNoTileLeft = 0;
    static constexpr int endingFinishingMove = 1;

    void masayaGiriliyor() override;

    void arrived_packetCodeOkeyStartTiles(Body& body) override;
    void arrived_packetCodeOkeyTakenTileFromArea(Body& body) override;
    void arrived_packetCodeOkeyDropHappened(Body& body) override;
    void arrived_packetCodeOkeyMakeGosterge(Body& body) override;
    void arrived_packetCodeOkeyGoDouble(Body& body) override;
    void arrived_packetCodeGameCurrentStatus(Body& body) override;
    bool arrived_packetCodeGameEndGeneralPoints(Body& body) override;

    enum class Order { runsAndSets, pairs };
    void orderTiles(Order order);

protected:
    void initialize() override;

private:
    using TileWidget = TilesOnTable::TileWidget;
    static constexpr int tilesPerHand = 14;
    /** Where a take goes to or came from, as it travels. */
    enum WireArea { areaTake = 2, areaDropArea = 3 };

    // Layout
    void addAll();
    /** Everything anew for the window's size or another language; the game goes on. */
    void rebuild();
    Point placeFor(const TileInfo& info) const;
    void addBackground();
    void addInfoRow();
    void addRack();
    void addSeats();
    void addTileLayer();
    void refreshTopLeftArea() override;
    void refreshRemainingTiles();

    // Deal
    struct Deal {
        Tile indicator;
        std::vector<Tile> hand;
        int firstSeat;
        double turnMillis;
    };
    /** Indicator and pile are laid, the hand stands sorted on the rack, and the first turn runs. */
    void okeyStartTiles(Deal deal);
    void layPileTop();
    void clearTable() override;
    void removeAllTiles();
    Tile withOkeyMark(Tile tile) const;
    std::vector<Tile> readHand(Body& body) const;

    // Turns
    void takenByUs(WireArea area, Tile tile);
    void takenByOther(WireArea area, int setIndex);
    void putBackTake();
    void putBackDiscard();
    void putBackFinish();
    void discarded(const Tile& tile, int& step);
    Point centreOf(const Place& place) const;
    Point centreOfBadge(const Place& place) const;

    // Input
    TileWidget layTile(const Tile& tile, int area, Point place);
    void drawableTileInputChange(Event& event);
    void drawableTileInputDown(GenericTileS& tile);
    void drawableTileInputUp(GenericTileS& tile);
    bool mayBeHeld(const GenericTileS& tile);
    void takeFromPile(const TileWidget& tile);
    bool placeOnRack(const TileWidget& tile, bool isTap);
    bool discard(const TileWidget& tile);
    bool isOver(const Node* target, const GenericTileS& tile) const;
    static bool isOurTurn();
    static bool isTaken();
    static bool isDiscarded();
    /** Whoever plays fast must not be told off for it. */
    bool isPileJustPressed() const;
    static void popupTextGir(const char* key);
    void sendTake(WireArea area);
    void sendDiscard(int setIndex);

    // Finish
    bool finish(const TileWidget& tile);
    void showIndicatorsTwin(const GenericTileS& tile);
    bool sendFinish(const Tile& dropped);
    void flyFinishingTile(const Tile& dropped);
    void showEndingPanel();

    // Reports
    std::string getDrawableTilesAsString() const;
    std::string getPlayerTilesAsString(const std::vector<Tile>& tiles) const;
    void reportOddOrder(double elapsedMillis, const std::vector<Tile>& before) const;

    struct Ending {
        OkeyGameEnding shown;
        std::vector<Tile> hand;
    };
    /** What the result panel shows as soon as it may come. */
    std::optional<Ending> waitingEnding;
    Running endingCall;

    std::optional<TileRack> rack;
    OkeyCompletedHandChecker checker;

    TileWidget gostergeDrawableTile, emptyDrawableTile;
    /** Moves without an echo yet. */
    TileWidget requestedDrawableTile, requestedDropTile;
    /** The latest tile from the pile. */
    double emptyTileClickingMillis = 0;
    /** Where the finger found the tile; that may be on its way. */
    double pressedTileX = 0;
    int emptyTileReceivedSetIndex = -1;

    Point indicatorPlace, pilePlace;
    Ref<Image> board;
    Ref<ValueBox> goldArea, playerAmountArea, potArea;
    Ref<Container> remainingTilesLabelLayer;
    Ref<Label> remainingTilesLabel;
};
