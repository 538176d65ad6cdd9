#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/network/ByteBuffer.h"
#include "engine/tree/Owner.h"

class AppleSigninQiv;
class ConnectionSocket;
class FacebookMagneto;
class FacebookQiv;
class MainClassS;
class Packet;
class Player;
class PrivateChatManager;

/**
 * The session: one for the whole run, reached as Start::logicClass. It signs in, holds the connection and
 * takes every packet that comes in. Each operation is defined in the folder that it touches; which packet
 * reaches which reader stands in app/PacketTable.cpp.
 */
class LogicClass : public engine::Owner {
public:
    using Body = engine::ByteBuffer;
    using PlayerRecord = std::shared_ptr<Player>;

    explicit LogicClass(MainClassS* mainClass);
    ~LogicClass() override;

    /** The screen manager; everybody reaches screens and panels through it. */
    static inline MainClassS* mainClass = nullptr;

    // Talking to the server ---------------------------------------------------------------------------------

    /** The one way out. Does nothing while there is no connection. Virtual, so that a test can listen. */
    virtual void sendPacketToHost(const Packet& packet);
    /** A line for the usage log. */
    void sendLogCommon(const std::string& text);
    /** When data last arrived, in wall-clock milliseconds; far in the future without a connection. */
    double getLastPacketReceiveTime() const;
    /** False while the connection drops and we try to take it up again. */
    bool isLinkUp() const;
    std::string getConnectionDebugHistory() const;

    // Signing in (session/) ---------------------------------------------------------------------------------

    // The ways, as the server and the settings file know them; -1 is none.
    static constexpr int loginWithFacebook = 0;
    static constexpr int loginWithEmail = 1;
    static constexpr int loginWithGuest = 2;
    static constexpr int loginWithApple = 3;

    /** Starts the session: settings file, sign-in wrappers, first reset. */
    void onAdded();
    void initFacebookLogin();
    void initGuestLogin();
    void initAppleLogin();
    void initEmailLogin(const std::string& email, const std::string& password);
    /** A press on the connection screen. Right after a reset it waits its turn; a saved way wins over it. */
    void loginWayPressed(int way);
    /** The player thought better of it, before the server has let us in. */
    void giveUpLogin();
    /** Back to the connection screen, and on with the saved login way, if there is one. Does nothing while we
     * are connected, or right after another reset. */
    void programiSifirla();
    void programiSifirla1();
    void programiSifirla2();

    void initFacebookQiv();
    void connectFacebook();
    /** A social identity has arrived. */
    void facebookAsamasiGecildi(const std::string& id, const std::string& firstName);
    void facebookQivGirisBasarisiz(const std::string& reason);
    void logoutQivFacebook();
    void connectApple();
    void appleQivSuccess(const std::string& id, const std::string& name, const std::string& email,
                         const std::string& code, bool sessionLogin);
    void appleQivError(const std::string& reason);
    void appleQivRevoked();
    void appleQivLogout();

    void createAndStartConnection();
    void connectToHostAndAddListeners();
    void connectionCloseDontTryToReconnect();
    /** Closes the connection as if it had dropped. */
    void connectionDistrupt();
    void connectHandler();
    void closeHandler();
    void ioErrorHandler();
    void securityErrorHandler();
    void connectionInactivity();
    /** Shows the disconnected state, for one of C's disconnect types. */
    void baglantiKoptuEkraniniGoster(int disconnectType);
    void updatePanelsThatConnectionAndFBDependent();

    static inline std::shared_ptr<FacebookMagneto> facebookMagnetoo;
    std::shared_ptr<ConnectionSocket> connection;
    int baglanmaBicimi = -1;
    /** What the next social sign-in is for: "Login", or "Add" to link it to the signed-in account. */
    std::string facebookConnectionFor = "Login";
    bool connectionEstablished = false;
    bool disconnected = false;
    bool disconnectedOnce = false;

    // Requests that several screens make --------------------------------------------------------------------

    void sendHalfGameJoinAnswer(bool join);
    void sendUnrewardedRateAnswer(int answer);
    void sendRewardedRateAnswer(int answer);
    void requestLeaderboard();
    /** Somebody at our table, perhaps we, switched the table chat on or off. */
    void aPlayerChangedTableChatEnabled(int playerIndex, bool enabled);
    void openPrivateChatWith(const PlayerRecord& player);
    void removePrivateChatWith(const PlayerRecord& player);
    void nameOfFriendArrivedNotifyingPrivateChatManager(const PlayerRecord& player);
    /** Our own data changed: the lobby's header shows them. */
    void userInfoArrived();
    void init_inapprater();

    std::shared_ptr<PrivateChatManager> privateChatManager;

    // Packets -----------------------------------------------------------------------------------------------
    // Each reader gets the body, positioned behind its head, and may throw: then the rest is dropped and
    // reported.

    /** Finds the reader of a packet and runs it. */
    void gelenPaketiIncele(Body& packet);

    // Session and account (session/)
    void packetID_0_Geldi(Body& body);   // our personal information
    void packetID_26_Geldi(Body& body);  // we were inactive
    void packetID_30_Geldi(Body& body);  // we are banned
    void packetID_39_Geldi(Body& body);  // our version is too old
    void packetID_56_Geldi(Body& body);  // the options list
    void packetID_59_Geldi(Body& body);  // sound switches
    void packetID_62_Geldi(Body& body);  // a text for the warning box
    void packetID_64_Geldi(Body& body);  // answers to account requests
    void arrived_packetCodeDeleteAccount(Body& body);
    void arrived_packetCodeRateApp(Body& body);

    // Lobby (lobby/)
    void packetID_65_Geldi(Body& body);  // quick-game search
    void packetID_66_Geldi(Body& body);  // time left to the rewarded gold
    void arrived_packetCodeHalfGame(Body& body);
    void arrived_packetCodeOpeningNewGameDisabledServerRestartInMinutes(Body& body);

    // Saloon and seats (saloon/)
    void packetID_3_Geldi(Body& body);   // players of a saloon
    void packetID_4_Geldi(Body& body);   // a player came
    void packetID_5_Geldi(Body& body);   // a player left
    void packetID_6_Geldi(Body& body);   // we may enter
    void packetID_8_Geldi(Body& body);   // we left
    void packetID_9_Geldi(Body& body);   // we left our table
    void packetID_10_Geldi(Body& body);  // one table
    void packetID_11_Geldi(Body& body);  // tables of a saloon
    void packetID_12_Geldi(Body& body);  // we sat down
    void packetID_13_Geldi(Body& body);  // another sat down at our table
    void packetID_14_Geldi(Body& body);  // details of our table
    void packetID_15_Geldi(Body& body);  // a player left our table
    void packetID_22_Geldi(Body& body);  // a table's name
    void packetID_24_Geldi(Body& body);  // saloon entry refused
    void packetID_27_Geldi(Body& body);  // a player's status
    void packetID_31_Geldi(Body& body);  // too many kicks
    void packetID_32_Geldi(Body& body);  // too many tables opened
    void packetID_33_Geldi(Body& body);  // too many saloons entered
    void packetID_34_Geldi(Body& body);  // kicked from that table, or blocked
    void packetID_38_Geldi(Body& body);  // too many tables joined
    void packetID_41_Geldi(Body& body);  // a table's new settings
    void packetID_47_Geldi(Body& body);  // an invitation to a table
    void arrived_packetCodeNotEnoughGoldCannotSitOrOpen(Body& body);
    void arrived_packetCodeYouCannotEnterATableLowGold(Body& body);
    /** The form in which a player stands in saloon lists and in the tournament's waiting room. */
    PlayerRecord readPlayerFromPacket(Body& body, bool withInGameByte);

    // At the table (table/)
    void packetID_16_Geldi(Body& body);  // chat text
    void packetID_17_Geldi(Body& body);  // start status
    void packetID_18_Geldi(Body& body);  // Pişti: new deal
    void packetID_19_Geldi(Body& body);  // Pişti: a card and its result
    void packetID_20_Geldi(Body& body);  // Pişti: new hands within a deal
    void packetID_21_Geldi(Body& body);  // points at the end of a game
    void packetID_40_Geldi(Body& body);  // Pişti: the three closed cards
    void packetID_63_Geldi(Body& body);  // a seat's connection
    void arrived_packetCodeAutomatedChatMessage(Body& body);
    void arrived_packetCodeGameCurrentStatus(Body& body);
    void arrived_packetCodeChangePlayerIsTableChatEnabled(Body& body);
    void arrived_packetCodeGameAutoEveryoneReadyInSeconds(Body& body);
    void arrived_packetCodeSeatsShuffled(Body& body);
    void arrived_packetCodeOkeyLongGameGroundDisabled(Body& body);
    void arrived_packetCodeTablePotAmount(Body& body);

    // Players, friends, private chat (social/)
    void packetID_23_Geldi(Body& body);  // a player's gold
    void packetID_25_Geldi(Body& body);  // a player's statistics
    void packetID_48_Geldi(Body& body);  // private message
    void packetID_49_Geldi(Body& body);  // a player's name and picture
    void packetID_51_Geldi(Body& body);  // friends
    void packetID_52_Geldi(Body& body);  // a friend came or went
    void packetID_53_Geldi(Body& body);  // friendship error
    void packetID_54_Geldi(Body& body);  // blocked or unblocked
    void packetID_55_Geldi(Body& body);  // blocked players
    void packetID_57_Geldi(Body& body);  // a player's abilities

    // Clubs (clubs/)
    void arrived_packetCodeClub(Body& body);

    // Competitions, events, rewards (events/)
    void packetID_67_Geldi(Body& body);  // level and experience
    void arrived_packetCodeTournament(Body& body);
    void arrived_packetCodeLeague(Body& body);
    void arrived_packetCodeLeaderboard(Body& body);
    void arrived_packetCodeLoginRewardEvent(Body& body);
    void arrived_packetCodeDailyTopEvent(Body& body);
    void arrived_packetCodeDailyQuest(Body& body);

    /** The latest gold ranking; none before the first reply. */
    static inline std::shared_ptr<std::vector<PlayerRecord>> leaderboardPlayers;
    // What the last tournament report said.
    static inline int lastTournamentResultsPanelTournamentIndex = -1;
    static inline bool lastSomeoneFromOurTableInSecondList = false;
    static inline int currentDataShowsWeArePlayingAtLevel = 1;
    static inline bool currentDataShowsWeAreInTheFinals = false;

private:
    void startPressedLogin();
    void linkSocialAccount();
    void sendDeviceInformation();
    void sendLogin();
    void saveLoginForNextStart();

    std::shared_ptr<FacebookQiv> facebookQiv;
    std::shared_ptr<AppleSigninQiv> appleSignin;
    std::string emailToLogin, passwordToLogin, authCode;
    bool isLoginWaiting = false;
    /** The server fell silent, although the link still counts as open. */
    bool isLinkSilent = false;
    bool wroteDisconnected = false;
    bool isAppleQivConnectionSessionLogin = false;
    bool wereWeDisconnectedHoweverFbDataExisting = false;
    double lastProgramiSifirlaMillis = 0;
    double lastLeaderboardRequestMillis = 0;
};
