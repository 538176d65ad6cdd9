// The table of Rummy 500. Layout.cpp builds and places it. Tray.cpp handles the tray, in which
// we put melds together. Hints.cpp shows new players what to do next. Packets.cpp reads the
// packets that only this game has.
#pragma once
#include "model/CardsOfRummy.h"
#include "table/cards/CardTableZone.h"
#include "table/rummy/MeldRows.h"

class GuideLine;
class MasaJokerCombinationPanelS;
class MeldOverlay;

/**
 * After we have taken a card, a tray opens in the middle of the table. A tap moves a card from our hand to
 * the tray. From there we can meld or discard it. When the melds on the table need a second row, the badges
 * shrink and the middle of the table moves down.
 */
class MasaEkraniTableZoneRummyS : public CardTableZone {
public:
    MasaEkraniTableZoneRummyS() { game = std::make_shared<CardsOfRummy>(); }
    void masayaGiriliyor() override;

    void arrived_packetCodeRummyOpenMeld(Body& body);
    void arrived_packetCodeGameCurrentStatus(Body& body) override;
    bool arrived_packetCodeGameEndGeneralPoints(Body& body) override;

protected:
    void addBelowCards() override;
    void addAboveCards() override;
    void placeAll() override;
    void refreshTexts() override;
    void refreshTopLeftArea() override;
    double badgeRise() const override { return 170; }
    double countTop() const override { return 56; }
    Row rowOf(int area) const override;
    std::vector<int> areas() const override;
    std::vector<Node*> marksOn(int area) const override;
    bool isStockShown() const override { return !isMelding(); }
    void dress(const Widget& card) override;
    void refreshTable(double seconds = CardsOnTable::flightSeconds) override;

    void takeFromPile(const Cards& taken) override;
    bool tapped(const Record& card) override;
    bool isForPile(const GenericCardS& card) const override;
    bool dropped(const Widget& card) override;
    void pressedAfterTake(const GenericCardS& card) override;
    bool mayReturnToHand(const Record& card) const override { return card != cards().mustMeld(); }
    bool mayDiscard(const Record& card) override;
    void beforeDiscard() override { sendHeldTake(); }
    void takeTold() override { cards().isTakeHeld = false; }

private:
    CardsOfRummy& cards() const { return static_cast<CardsOfRummy&>(*game); }
    /** Whether it is our turn and we have taken a card, but not discarded one yet. */
    bool isMelding() const;
    bool isOurSide(int seat) const;

    // Functions in Layout.cpp
    void placeMiddleRow();
    void refreshMeldAddButtons();
    void placeMeldOverlays(double seconds);
    double middleTop() const;
    double trayLeft() const;
    Rectangle slot() const;

    // Functions in Tray.cpp
    void refreshMeldAreaButtons();
    bool pick(const Record& card);
    void cancelMeldButton_clicked();
    /** Lays a meld. If its jokers can stand for different cards, the player is asked first. */
    void initiate_open_meld(const CardsOfRummy::Ways& ways);
    bool isAskedForJokers() const;
    void lay(const MeldCombination& way);
    bool sendMeld(const MeldCombination& way);
    void sendHeldTake();

    // Functions in Hints.cpp
    void addHints();
    void placeHints();
    void refreshGuideArea();
    void refreshGuideArrowPositions();
    struct Hint {
        std::string text;
        bool isLong = true;
    };
    Hint hintAfterTake() const;

    // For the functions in Packets.cpp
    /** A meld that the server has sent, with the points that each seat gets for it. */
    struct ReadMeld {
        CardsOfRummy::ToldMeld told;
        std::array<int, places> points{};
    };
    void openMeldWithData(ReadMeld meld, int seat);

    Ref<ValueBox> playerAmountArea;
    Ref<Image> meldAreaGraphic;
    Ref<MButton> openMeldButton, cancelMeldButton, discardButton;
    Ref<GuideLine> line_discard, line_cancel, line_accept;
    Ref<Container> guideNotificationLayer;
    Ref<Label> guideLabel;
    Ref<Image> leftArrow, rightArrow;
    int guideArrowCounter = -6;
    bool guideArrowCounterDirect = true;

    MeldRows rows;
    // One badge for each meld on the table, in the order of the melds
    std::vector<Ref<MeldOverlay>> meldOverlays;
    std::vector<Ref<MButton>> activeMeldAddButtons;
    Widget redCard;
    Ref<MasaJokerCombinationPanelS> jokerPanel;

    double lastMeldMakingStateActivationTime = 0;
    bool lastKnownMeldMakingState = false;
};
