// The values that the client stores on this device. See ServerOptions for options that the server sets, and
// Deployment for settings of the service's operator.
#pragma once
#include <optional>
#include <string>

/** The actions of players that are counted. */
enum class Usage {
#define USAGE(getter, raiser, key, line) key,
#include "settings/UsageCounters.def"
#undef USAGE
};

/**
 * Reads and changes the client's settings, which are loaded at the first use and saved after every change.
 * SettingsFile reads and writes the file itself.
 */
class PersistentData {
public:
    static constexpr const char* languageStringTR = "tr";
    static constexpr const char* languageStringEN = "en";
    static constexpr const char* languageNameStringTR = "Türkçe";
    static constexpr const char* languageNameStringEN = "English";
    static constexpr const char* cardsClassic = "C";
    static constexpr const char* cardsModern = "M";

    /** Loads the settings file if this hasn't happened yet. A missing file is created. */
    static void refreshInstallationId();
    /** The identifier by which the server recognises this installation, or "-" if there is none. */
    static std::string getDeviceid();
    /** False if the identifier can't be saved on this device. A guest would then get a new account
     * at the next start. */
    static bool isDeviceidKept();

    // Data of the last login. -1 or "-1" means that there is none.
    static int getCurrentlyLoggedInAs();
    /** Stores the way in which the player has signed in. -1 removes the stored way, and also signs the player
     * out of the social network and of Apple. */
    static void saveCurrentlyLoggedInAs(int way);
    static std::string getLastLoggedInEmail();
    static void saveLastLoggedInEmail(const std::string& email);
    static std::string getLastLoggedInFid();
    static void saveLastLoggedInFid(const std::string& accountId);
    static std::string getLastLoggedInAppleID();
    static void saveLastLoggedInAppleID(const std::string& id);
    static std::string getLastLoggedInRefreshToken();
    static void saveLastLoggedInRefreshToken(const std::string& token);
    static std::optional<std::string> getLastFacebookID();
    static void saveLastFacebookID(const std::string& id);
    static std::optional<std::string> getLastFacebookAccessToken();
    static void saveLastFacebookAccessToken(const std::string& token);
    static std::optional<std::string> getLastFacebookFirstName();
    static void saveLastFacebookFirstName(const std::string& name);
    /** Removes the player's id, token and name of the social network. */
    static void removeLastFacebookIdentity();

    static int getLoginAmount();
    static void increaseLoginAmount();
    static int getDeletedAccountAmount();
    static void increaseDeletedAccountAmount();

    // The player's choices.
    /** "tr" or "en". */
    static const std::string& getLanguage();
    static void saveLanguage(const std::string& code);
    static int getCurrentLanguageCode();
    static std::string getCardType();
    static bool isCardsClassic() { return getCardType() == cardsClassic; }
    static void saveCardType(const std::string& style);
    /** Chooses the first card style of an installation, which depends on the age of the player's account. */
    static void initCardTypeLoggedIn(double accountStartTime);
    static int getHintsEnabled();
    static void saveHintsEnabled(int enabled);

    // Whether the player has seen a warning or answered a question: 1 is yes, 0 is no, -1 is not known.
    static int getGuestEmailWarningGiven();
    static void setGuestEmailWarningGiven(bool given);
    static int getRated();
    static void setRated(bool rated);
    static int getRatedAnswer();
    static void setRatedAnswer(bool answer);
    static int getRateAnswerSentToServer();
    static void setRateAnswerSentToServer(bool sent);

    // When the player last read the club's chat, in milliseconds since 1970.
    static double getLastReadenChatMessageMillis();
    static void saveLastReadenChatMessageMillis(double millis);
    // The time of the newest application to join the club that the player has seen, in milliseconds since
    // 1970.
    static double getLastSeenApplicationTimeMillis();
    static void saveLastSeenApplicationTimeMillis(double millis);

    /** Reports an action of the player to the server, with `details` at the end of the reported line. Each
     * installation reports only the first few times that an action happens. */
    static void reportUse(Usage usage, const std::string& details = {});
#define USAGE(getter, raiser, key, line)           \
    static int getter() { return getCount(#key); } \
    static void raiser() { raise(#key); }
#include "settings/UsageCounters.def"
#undef USAGE

    /** The time that was needed to load the settings, in milliseconds. Error reports contain it. */
    static inline double persistentDataTotalMillis = 0;
    /** While this is true, screens update their texts whenever they are laid out. */
    static inline bool languageChangeInProgress = true;

private:
    static int getCount(const char* key);
    static void raise(const char* key);
};

/** Chooses the value for the player's language. This is used for pictures that contain words, and for
 * names that the server sends in both languages. */
template <class T>
const T& inOurLanguage(const T& turkish, const T& english) {
    return PersistentData::getLanguage() == PersistentData::languageStringTR ? turkish : english;
}
