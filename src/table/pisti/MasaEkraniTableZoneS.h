// The table of Pişti. Layout builds and places it, Buttons does what they say, Seats tells who sits there,
// Reports reads what the server says of the game.
#pragma once
#include "model/PistiDeal.h"
#include "table/ChatCalloutS.h"
#include "table/TableZone.h"
#include "table/pisti/MasaDavetAlaniS.h"
#include "table/pisti/PistiCards.h"

class HostScreen;
class KisiGostericiS;
class MButton;
class MasaClosed3CardsPanel;
class MasaEndingPointPanel;
class MasaGameEndingScreenS;
class MasaMidTurnPanel;
class MasaOyunaBaslamaEkraniS;
class MasaPuanDurumPaneli;
class MasaPuanEkraniDetayliS;
class MasaQuickGameInfoPanel;
class MasaSmallScreenSubMenuS;
class MasaTimePanel;

/**
 * A tap on a card only asks the server; the card leaves the hand with the server's report, so nothing ever
 * has to be taken back. The upright table screen gives the zone its room, between the top bar and the chat.
 */
class MasaEkraniTableZoneS : public TableZone {
public:
    // Seats
    void masayaGiriliyor() override;
    void dropWaitingResult() override;
    void detailedTableInformationArrived() override;
    void settingsChanged() override;
    void playerSitted(int seat) override;
    void playerExited(int seat, int reason) override;
    void playerExitStatusNotConfirmed(int seat) override;
    void refreshAllKisiGostericiler() override;
    void chatMesajiGeldi(int seat, const std::string& text, int emoji) override;
    void gameStartStatusArrived() override;
    void startQuickGameStartAnimation(int seconds) override;
    void gameIsEndingAfter() override;
    Ref<MasaDavetAlaniS> invitationScreen() const override { return tableInviteScreen; }

    // Reports
    void arrived_packetCodeTurnStartCardLocalCardsPlaySeat(Body& body);
    void arrived_packetCodeMidTurnLocalCardsPlaySeat(Body& body);
    void arrived_packetCodePlayerPlayedThatCardResultIsThisPoints(Body& body);
    void arrived_packetCodeFirst3Cards(Body& body);
    void arrived_packetCodeGameCurrentStatus(Body& body) override;
    bool arrived_packetCodeGameEndGeneralPoints(Body& body) override;

    void resizeNow(double width, double height, double padding, bool isNarrow) override;

protected:
    void initialize() override;

private:
    using Place = PistiCards::Place;
    static constexpr std::size_t places = PistiCards::places;
    /** Of everything that is dealt at our table; none without one. */
    static std::shared_ptr<PistiDeal> deal();

    // Layout
    void addButtons();
    void addPanels();
    void placeBadges();
    void placeButtons();
    void placePanels();
    void placeBubbles();
    void updatePositionsAndVisibilityOfButtonsAndPanels();
    /** Centres it on the table. */
    void placeInMiddle(const Ref<Control>& panel) const;

    // Buttons
    static void touchHandlerCard(const Card& card);
    void exitTableButton_click();
    void watchSaloon();
    void toggleScores();
    void toggleSound();
    void showSoundTexts();
    /** One that its host may open in the table's place; again, and the table is back. */
    void toggleHostScreen(const Ref<HostScreen>& screen);
    void closeHostScreens();

    // Seats
    static std::optional<Place> placeOfSeat(int seat);
    /** The badge that stands for a seat: table for one that no table has. */
    static Place badgePlaceOf(int seat) { return placeOfSeat(seat).value_or(Place::ours); }
    static bool isOurTurn();
    void lightOurTurn();
    void masaOyunaBaslamaEkraniniGuncelle();
    void updatePoints();

    // Reports
    void newTurnStartedDoAnimations();
    void refreshHands();
    void makeNewTurnStartingPanelVisible();
    void hideNotices();
    /** As the server tells it when we come back after a lost link. */
    struct RunningGame;
    static RunningGame readRunningGame(Body& body);
    static void resume(const RunningGame& running);
    static void leftWhileWeWereAway(int seat);

    double topMargin = 0;
    bool isMenuStyleSmall = false, menuButtonNeedsToBeActivated = false;

    /** Everything but the host's screens, which take its place. */
    Ref<Container> playArea;
    Ref<Image> mat;
    Ref<PistiCards> cards;
    Ref<TurnHalo> turnHalo;
    std::array<Ref<KisiGostericiS>, places> badges;
    std::array<Ref<ChatCalloutS>, places> chatCallouts;

    Ref<MButton> settingsChangeButton, exitTableButton, inviteToTableButton, watchSaloonButton,
        kickFromTableButton, menuButton, yazBozButton, soundButton;
    Ref<MasaTimePanel> tableTimePanel;
    Ref<MasaEndingPointPanel> tableEndingPointPanel;
    Ref<MasaPuanDurumPaneli> tablePointSmallStatusPanelLeft, tablePointSmallStatusPanelRight;
    Ref<MasaOyunaBaslamaEkraniS> tableInfoScreen;
    Ref<MasaQuickGameInfoPanel> masaQuickGameInfoPanel;
    Ref<MasaMidTurnPanel> tableMidTurnStartingPanel;
    Ref<MasaClosed3CardsPanel> tableClosed3CardsPanel;
    Ref<MasaGameEndingScreenS> tableEndingPanel;
    Ref<MasaPuanEkraniDetayliS> tableDetailedPointPanel;
    Ref<MasaSmallScreenSubMenuS> tableSubMenuPanel;

    Ref<HostScreen> tableKickScreen;
    Ref<MasaDavetAlaniS> tableInviteScreen;

    /** What is still to be shown or hidden at this table. */
    Running noticeCall, noticeEnd, endingCall;
};
