// The table of Pişti. Its functions are in several files: Layout.cpp builds and places
// everything, Buttons.cpp reacts to the buttons, Seats.cpp shows the players, and
// Reports.cpp reads the server's packets about the game.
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
 * A tap on a card only asks the server. The card leaves our hand when the server reports the play,
 * so the table never has to take a move back. The table screen sets the size of this zone, which
 * fills the area between the top bar and the chat.
 */
class MasaEkraniTableZoneS : public TableZone {
public:
    // Implemented in Seats.cpp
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

    // Implemented in Reports.cpp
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
    /** The game at our table, or null if we aren't at a table. */
    static std::shared_ptr<PistiDeal> deal();

    // Implemented in Layout.cpp
    void addButtons();
    void addPanels();
    void placeBadges();
    void placeButtons();
    void placePanels();
    void placeBubbles();
    void updatePositionsAndVisibilityOfButtonsAndPanels();
    void placeInMiddle(const Ref<Control>& panel) const;

    // Implemented in Buttons.cpp
    static void touchHandlerCard(const Card& card);
    void exitTableButton_click();
    void watchSaloon();
    void toggleScores();
    void toggleSound();
    void showSoundTexts();
    /** Shows a screen of the host instead of the table. If the screen is already open, the table is shown
     * again. */
    void toggleHostScreen(const Ref<HostScreen>& screen);
    void closeHostScreens();

    // Implemented in Seats.cpp
    static std::optional<Place> placeOfSeat(int seat);
    /** The place of the badge for this seat. If the table has no such seat, this is our own place. */
    static Place badgePlaceOf(int seat) { return placeOfSeat(seat).value_or(Place::ours); }
    static bool isOurTurn();
    void lightOurTurn();
    void masaOyunaBaslamaEkraniniGuncelle();
    void updatePoints();

    // Implemented in Reports.cpp
    void newTurnStartedDoAnimations();
    void refreshHands();
    void makeNewTurnStartingPanelVisible();
    void hideNotices();
    /** The state of a running game. The server sends it when we return after a lost connection. */
    struct RunningGame;
    static RunningGame readRunningGame(Body& body);
    static void resume(const RunningGame& running);
    static void leftWhileWeWereAway(int seat);

    double topMargin = 0;
    bool isMenuStyleSmall = false, menuButtonNeedsToBeActivated = false;

    /** Contains everything except the host's screens. It is hidden while one of these screens is open. */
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

    /** Timers: `noticeCall` shows the notice about a new deal, `noticeEnd` hides it, and `endingCall` shows
     * the result. */
    Running noticeCall, noticeEnd, endingCall;
};
