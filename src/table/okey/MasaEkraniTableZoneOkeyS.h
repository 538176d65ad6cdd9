// The table of Okey. Layout builds it, Deal and Turns bring what the server says, Moves makes ours, Finish
// ends a game, Order sorts the rack, Reports tells what to look at when something went wrong.
#pragma once
#include "model/GameEndings.h"
#include "rules/OkeyCompletedHandChecker.h"
#include "table/tiles/TileTableZone.h"

class ValueBox;

/**
 * Our take and our discard show at once and wait for the server's echo, which confirms them or puts them
 * back.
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

    // Layout
    void addInfoRow();
    void addRack();
    void addTileLayer();
    /** Everything at its place in the window as it is now; the game goes on. */
    void placeAll();
    void placeSeats();
    void refreshTopLeftArea() override;
    bool isQuickGameOver(const Table& table) const override;

    // Deal
    void begin(const Deal& deal) override;
    void clearTable() override;

    // Turns
    void takenByUs(WireArea area, const Tile& tile) override;
    void putBackTake(const Record& taken);
    void discarded(const Tile& tile) override;
    void putBackFinish();
    void missedOurTurn() override { popupTextGir("YMissedTurn"); }

    // Moves
    void sendTake(WireArea area) override;
    bool play(const TileWidget& tile) override;
    bool discard(const TileWidget& tile);
    void sendDiscard(int setIndex);

    // Finish
    bool finish(const TileWidget& tile);
    void showIndicatorsTwin(const GenericTileS& tile);
    bool sendFinish(const Tile& dropped);
    void flyFinishingTile(const Tile& dropped);
    void showEndingPanel();

    // Reports
    std::string getPlayerTilesAsString(const std::vector<Tile>& tiles) const;
    void reportOddOrder(double elapsedMillis, const std::vector<Tile>& before) const;

    struct Ending {
        OkeyGameEnding shown;
        std::vector<Tile> hand;
    };
    /** What the result panel shows as soon as it may come. */
    std::optional<Ending> waitingEnding;
    Running endingCall;

    OkeyCompletedHandChecker checker;
    /** The latest tile from the pile. */
    int emptyTileReceivedSetIndex = -1;

    Ref<Image> board;
    Ref<MButton> menuButton, chatButton, pairsButton, runsButton;
    Ref<ValueBox> goldArea, playerAmountArea, potArea;
};
