#pragma once
#include <memory>
#include <string>

#include "facades/PacketCodes.h"

class ConnectionSocket;
class Player;
struct PlayerStatistics;

/**
 * The table of codes, settings and cues that everybody reads by name. Three groups: numbers of the protocol,
 * what belongs to the running edition, and what the server or the player may change while we run.
 */
class C : public PacketCodes {
public:
    // Why the connection ended; shown to the player after "Conn09".
    static constexpr int disconnectTypeDisconnect = 1;
    static constexpr int disconnectTypeIO = 2;
    static constexpr int disconnectTypeSecurity = 3;
    static constexpr int disconnectTypeInactivityCheckAtEnterFrame = 4;
    static constexpr int disconnectTypeInactivityDisconnectFromServer = 5;
    static constexpr int disconnectTypeOldVersion = 6;
    /** The player logged out, or the account is gone. */
    static constexpr int disconnectTypeMobileFacebookLogoutSelected = 12;

    /** The seat waits for its player to come back. */
    static constexpr int seatConnectionExitNotConfirmed = 0;
    /** The player is gone for good: Pişti empties the seat, elsewhere a bot takes it. */
    static constexpr int seatConnectionExitConfirmed = 1;
    static constexpr int seatConnectionExisting = 2;

    static constexpr int languageCodeTR = 0;
    static constexpr int languageCodeEN = 1;

    /** Counted in 16-bit units, like every limit of a text field. */
    static constexpr int privateChatPanelTextInputMaxChars = 80;
    /** Accounts with as many wins can't be deleted from here. */
    static constexpr int deleting_account_game_over_win_gives_error = 50;

    // The running edition: set once by setGameSpecificVariables(), before anything else exists.
    static inline int releaseVersion = 0;
    static inline std::string hostName;
    static inline int port = 0;
    static inline std::string deviceIdStartString;
    static inline std::string appIDatGooglePlayStore;
    static inline std::string marketURL;
    /** Tells the picture cache which game asks. */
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

    /** Takes over the values of the edition that Start has set, and those of the deployment. */
    static void setGameSpecificVariables();

    static constexpr const char* releaseEnvironmentNameForErrors = "r12.01.2024.okey";
    static inline std::string privacyLink;
    static std::string getAdvertsAppId();
    static std::string getAdvertsBannerId();
    static std::string getAdvertsInterstitialId();
    static std::string getAdvertsRewardedId();

    // What the server may tune, one field a row.
#define SERVER_OPTION(key, field, type, initial) static inline type field = initial;
#include "facades/ServerOptions.def"
#undef SERVER_OPTION

    // The player's own switches. The five sound switches and the two below them are kept by the server.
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
    /** A new login: the server may never have got what was sent before. */
    static void forgetWhatServerWasTold();
    /** Sends at once what was switched a moment ago and would go out a little later: we are about to leave.
     */
    static void tellWaitingChanges();
    static void tellServerLanguageCode();
    /** Through the game connection, or through the given one. */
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

    // What one screen leaves for another.
    /** The last offer to join a running game; our answer repeats both. */
    static inline double halfGameTime = 0;
    static inline int halfGameIndex = 0;
    /** Whom the complaint form is about. */
    static inline std::shared_ptr<Player> complaintPlayer;
    /** Whom the profile popup shows. */
    static inline std::shared_ptr<Player> kisiBilgiEkraniInfoObject;
    /** Statistics have arrived; they go to the player in the profile popup, if it is the same. */
    static void kisiBilgiEkraniInfoObjectUpdate(int playerIndex, const PlayerStatistics& statistics);
};
