// What the tables of Okey and 101 have in common: seats with their discard piles, the stake, the middle
// status, bubbles and buttons. A game lays them out and plays.
#pragma once
#include <array>
#include <optional>

#include "table/SeatBubbles.h"
#include "table/TableZone.h"
#include "table/tiles/TilesOnTable.h"

class GameStartAnimationPanel;
class KisiGostericiS;
class MButton;
class Table;
class ValueBox;

class TileTableZone : public TableZone {
public:
    void masayaGiriliyor() override;
    void detailedTableInformationArrived() override;
    void settingsChanged() override { changeMiddleText(); }
    void playerSitted(int seat) override;
    void playerExited(int seat, int reason) override;
    void playerExitStatusNotConfirmed(int) override { refreshAllKisiGostericiler(); }
    void refreshAllKisiGostericiler() override;
    void saveVisibleCalloutInformations() override { chatCallouts.remember(); }
    void seatsShuffled() override;
    void chatMesajiGeldi(int seat, const std::string& text, int emoji) override;

    void gameStartStatusArrived() override;
    void startQuickGameStartAnimation(int seconds) override;
    void arrived_packetCodeGameAutoEveryoneReadyInSeconds(bool isCounting, double millis) override;
    void tournamentStatusPanelRefreshed() override;
    void gameIsEndingAfter() override;
    void potAmountChanged(int, int) override { refreshTopLeftArea(); }
    void goDoubleClicked() override;

protected:
    static constexpr int places = 4;
    /** A place around the table: 0 left, 1 top, 2 ours, 3 right. */
    struct Place {
        Ref<KisiGostericiS> badge;
        /** Where the seat discards. */
        Ref<Image> discards;
        /** Shows all that was discarded there. */
        Ref<MButton> discardsButton;
        // As built: a pile moves next to our rack when we take from somebody who doesn't sit beside us.
        Point discardsHome, discardsButtonHome;
    };
    static constexpr std::array areaOfPlace{TileInfo::tileOfAreaDROPAREA4, TileInfo::tileOfAreaDROPAREA3,
                                            TileInfo::tileOfAreaDROPAREA1, TileInfo::tileOfAreaDROPAREA2};
    /** Where that seat is shown, or nothing when the table has no such seat. */
    const Place* placeOfSeat(int seat) const;
    /** The pile from which we take: that of whoever plays before us. */
    int leftDiscardArea() const;
    const Place* placeOfArea(int area) const;

    // Building blocks for the layout
    void addBadge(int place, Point position);
    void addDiscards(int place, Point position);
    void addBubbles();
    void addMiddleStatus();
    /** Below the tiles, so that only their rims are lit. */
    void addTileGlows(Point pile, Size glow);
    void addTournamentButton(Point position);

    void changeMiddleText(bool delayed = false);
    /** After the layout was built anew in the middle of things. */
    void refreshAll();
    /** In our turn: light around what may be taken, then around the place for our discard. */
    void refreshTileGlows();
    virtual void refreshTopLeftArea() = 0;
    /** Ends what still waits to be shown of the last game, and takes all tiles away. */
    virtual void clearTable() = 0;

    void showAllDropsOfArea(int area);
    /** After every change of the piles. */
    void refreshDropAreaTileShowerPanel();

    enum class Told { server, onlyUs };
    void goDouble(Told told);

    std::array<Place, places> seats;
    Ref<TilesOnTable> gameLayer;
    Ref<GameStartAnimationPanel> gameStartAnimationPanel;
    SeatBubbles chatCallouts;
    /** The colour and number that are wild in the running game. */
    std::optional<Tile> jokerTile;

private:
    void showStatusOfTournament();
    void countDown(double seconds);
    void removeAllBotsFromTable();
    void blinkInLastSeconds(bool isWaitedFor);

    Ref<MButton> tournamentButton;
    struct Glows {
        Ref<Image> pile, leftDiscards, ourDiscards;
    } glows;
    Running hurry;
    std::optional<int> shownDiscardArea;
    /** Of the countdown to the next game. */
    double gameStartMillis = 0;
    bool isAutoStart = false;
};
