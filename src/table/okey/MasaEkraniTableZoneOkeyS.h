// The table of Okey. Its functions are in several files: Layout.cpp builds the table, Deal.cpp begins a game,
// Turns.cpp handles the server's answers to our moves, Moves.cpp makes these moves, Finish.cpp ends a game,
// Order.cpp sorts the rack, and Reports.cpp describes our hand for error reports.
#pragma once
#include "model/GameEndings.h"
#include "rules/OkeyCompletedHandChecker.h"
#include "table/tiles/TileTableZone.h"

class ValueBox;

/**
 * When we take or discard a tile, the table shows this at once. If the server
 * doesn't confirm the move, the tile flies back.
 */
class MasaEkraniTableZoneOkeyS : public TileTableZone {
public:
    static constexpr int endingNoTileLeft = 0;
    static constexpr int endingFinishingMove = 1;

    void masayaGiriliyor() override;
    void dropWaitingResult() override;

    void arrived_packetCodeGameCurrentStatus(Body& body) override;
    bool arrived_packetCodeGameEndGeneralPoints(Body& body) override;

    enum class Order { runsAndSets, pairs };
    void orderTiles(Order order);

protected:
    void initialize() override;

private:
    static constexpr int tilesPerHand = 14;

    // Implemented in Layout.cpp
    void addInfoRow();
    void addRack();
    void addTileLayer();
    /** Moves everything to its place in a window of the current size. A running game isn't interrupted. */
    void placeAll();
    void placeSeats();
    void refreshTopLeftArea() override;
    bool isQuickGameOver(const Table& table) const override;

    // Implemented in Deal.cpp
    void begin(const Deal& deal) override;
    void clearTable() override;

    // Implemented in Turns.cpp
    void takenByUs(WireArea area, const Tile& tile) override;
    void putBackTake(const Record& taken);
    void discarded(const Tile& tile) override;
    void putBackFinish();
    void missedOurTurn() override { popupTextGir("YMissedTurn"); }

    // Implemented in Moves.cpp
    void sendTake(WireArea area) override;
    bool play(const TileWidget& tile) override;
    bool discard(const TileWidget& tile);
    void sendDiscard(int setIndex);

    // Implemented in Finish.cpp
    bool finish(const TileWidget& tile);
    void showIndicatorsTwin(const GenericTileS& tile);
    bool sendFinish(const Tile& dropped);
    void flyFinishingTile(const Tile& dropped);
    void showEndingPanel();

    // Implemented in Reports.cpp
    std::string getPlayerTilesAsString(const std::vector<Tile>& tiles) const;
    void reportOddOrder(double elapsedMillis, const std::vector<Tile>& before) const;

    struct Ending {
        OkeyGameEnding shown;
        std::vector<Tile> hand;
    };
    /** The result of the last game, while it waits for the finishing tile to arrive on the pile. */
    std::optional<Ending> waitingEnding;
    Running endingCall;

    OkeyCompletedHandChecker checker;
    /** The server's number for the latest tile that we took from the pile. */
    int emptyTileReceivedSetIndex = -1;

    Ref<Image> board;
    Ref<MButton> menuButton, chatButton, pairsButton, runsButton;
    Ref<ValueBox> goldArea, playerAmountArea, potArea;
};
