// The table of Rummy 500. Layout builds and places it, Tray is where we put a meld together and lay it, Hints
// tells newcomers what to do next, Packets reads what only this game hears.
#pragma once
#include "model/CardsOfRummy.h"
#include "table/cards/CardTableZone.h"
#include "table/rummy/MeldRows.h"

class GuideLine;
class MasaJokerCombinationPanelS;
class MeldOverlay;

/**
 * After our take the middle of the table becomes a tray: cards go there with a tap, and from there to a meld
 * or to the pile. With a second row of melds the badges shrink and the middle moves down.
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
    /** After our take and before our discard. */
    bool isMelding() const;
    bool isOurSide(int seat) const;

    // Layout
    void placeMiddleRow();
    void refreshMeldAddButtons();
    void placeMeldOverlays(double seconds);
    double middleTop() const;
    double trayLeft() const;
    Rectangle slot() const;

    // Tray
    void refreshMeldAreaButtons();
    bool pick(const Record& card);
    void cancelMeldButton_clicked();
    /** Asks first when jokers can stand for several cards. */
    void initiate_open_meld(const CardsOfRummy::Ways& ways);
    bool isAskedForJokers() const;
    void lay(const MeldCombination& way);
    bool sendMeld(const MeldCombination& way);
    void sendHeldTake();

    // Hints
    void addHints();
    void placeHints();
    void refreshGuideArea();
    void refreshGuideArrowPositions();
    struct Hint {
        std::string text;
        bool isLong = true;
    };
    Hint hintAfterTake() const;

    // Packets
    /** A meld of a running game, as everybody sees it. */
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
    // By the place of their meld
    std::vector<Ref<MeldOverlay>> meldOverlays;
    std::vector<Ref<MButton>> activeMeldAddButtons;
    Widget redCard;
    Ref<MasaJokerCombinationPanelS> jokerPanel;

    double lastMeldMakingStateActivationTime = 0;
    bool lastKnownMeldMakingState = false;
};
