#pragma once
#include <memory>
#include <string>

#include "facades/PacketCodes.h"

class ConnectionSocket;
class Player;
struct PlayerStatistics;

/**
 * Constants and settings that all parts of the client use: the numbers of the protocol, the values of the
 * running edition, and the options that the server or the player can change while the client runs.
 */
class C : public PacketCodes {
public:
    // The reasons why a connection ended. The player sees this number in the message about the
    // lost connection.
    static constexpr int disconnectTypeDisconnect = 1;
    static constexpr int disconnectTypeIO = 2;
    static constexpr int disconnectTypeSecurity = 3;
    static constexpr int disconnectTypeInactivityCheckAtEnterFrame = 4;
    static constexpr int disconnectTypeInactivityDisconnectFromServer = 5;
    static constexpr int disconnectTypeOldVersion = 6;
    /** The player logged out, or the account was deleted. */
    static constexpr int disconnectTypeMobileFacebookLogoutSelected = 12;

    /** The player lost the connection, and the server keeps the seat free for them. */
    static constexpr int seatConnectionExitNotConfirmed = 0;
    /** The player has left for good. In Pişti the seat becomes empty. In the landscape games a computer
     * player takes it. */
    static constexpr int seatConnectionExitConfirmed = 1;
    static constexpr int seatConnectionExisting = 2;

    static constexpr int languageCodeTR = 0;
    static constexpr int languageCodeEN = 1;

    /** In UTF-16 code units, like the limits of all text fields. */
    static constexpr int privateChatPanelTextInputMaxChars = 80;
    /** The client refuses to delete accounts with this number of wins or more. */
    static constexpr int deleting_account_game_over_win_gives_error = 50;

    // Values of the running edition. setGameSpecificVariables() sets them once at the start.
    static inline int releaseVersion = 0;
    static inline std::string hostName;
    static inline int port = 0;
    static inline std::string deviceIdStartString;
    static inline std::string appIDatGooglePlayStore;
    static inline std::string marketURL;
    /** The part of the web address of players' pictures that names the running game, such as "&game=gin". */
    static inline std::string gameString;
    static inline bool usingGameServicesBackendFromFacebook = false;
    static inline bool canAddAppleLoginButton = false;
    static inline bool useScoreTextNotPointInLeagues = false;
    static inline bool useMainScreenV2 = false;
    static inline bool leaderboardPanelSeperateFromLeague = false;
    static inline bool canGameInitTournamentModule = false;
    static inline bool canGameInitClubModule = false;
    static inline bool canGameInitLeagueModule = false;
    static inline bool nameChangeRequiresEmailEntered = true;
    static inline bool adsRemoved = false;

    /** Sets the values that depend on the running edition, such as `hostName` and `port`. Some of them are
     * read from the configuration. */
    static void setGameSpecificVariables();

    static constexpr const char* releaseEnvironmentNameForErrors = "r12.01.2024.okey";
    static inline std::string privacyLink;
    static std::string getAdvertsAppId();
    static std::string getAdvertsBannerId();
    static std::string getAdvertsInterstitialId();
    static std::string getAdvertsRewardedId();

    // The options that the server can change. Each row of ServerOptions.def becomes one member of this class.
#define SERVER_OPTION(key, field, type, initial) static inline type field = initial;
#include "facades/ServerOptions.def"
#undef SERVER_OPTION

    // Settings that the player switches on or off. The server stores all of them except `sesAcik`.
    static inline bool sesAcik = true;
    static inline bool soundCard = true;
    static inline bool soundJoin = true;
    static inline bool soundStart = true;
    static inline bool soundChat = false;
    static inline bool soundPrivateChat = false;
    static inline bool isTableChatEnabled = true;
    static inline bool isInviteEnabled = true;

    static void changeIsTableChatEnabled(bool enabled, bool tellServer = false);
    static void changeIsInviteEnabled(bool enabled, bool tellServer = false);
    static void updateServerCallForIsTableChatEnabled();
    static void updateServerCallForIsInviteEnabled();
    /** Forgets which values the client has sent to the server, so that the same values can be sent again.
     * Called at a new login, because earlier messages may not have reached the server. */
    static void forgetWhatServerWasTold();
    /** Sends the player's changed settings at once, because the client is about to disconnect. Usually they
     * are sent after a short delay. */
    static void tellWaitingChanges();
    static void tellServerLanguageCode();
    /** Sends the player's language over the given connection, or over the game connection if
     * there is none given. */
    static void updateServerCallForLanguageCode(ConnectionSocket* connection = nullptr);

    static void loadSounds();
    static void playSound(int soundId);
    static void playCardFlipSound();
    static void playTileSound();
    static void playTakeTileSound();
    static void playEndTileSound();
    static void playLevelUpChime();
    static void playSuccessAchieved();
    static void playStartSound();
    static void playJoinSound();
    static void playChatSound();
    static void playPrivateChatSound();

    // ---- Values that several screens share

    /** `halfGameTime` and `halfGameIndex` are from the server's last offer to join a running game. The client
     * sends both back with the player's answer. */
    static inline double halfGameTime = 0;
    static inline int halfGameIndex = 0;
    /** The player whom the complaint form is about. */
    static inline std::shared_ptr<Player> complaintPlayer;
    /** The player whom the profile popup shows. */
    static inline std::shared_ptr<Player> kisiBilgiEkraniInfoObject;
    /** Called when a player's statistics have arrived. They are stored if the profile popup
     * shows this player. */
    static void kisiBilgiEkraniInfoObjectUpdate(int playerIndex, const PlayerStatistics& statistics);
};
