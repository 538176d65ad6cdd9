// What the client remembers on this device. Start here; ServerOptions is what the server may tune, Deployment
// what whoever runs the service sets.
#pragma once
#include <optional>
#include <string>

/** What players do, as far as it is counted. */
enum class Usage {
#define USAGE(getter, raiser, key, line) key,
#include "settings/UsageCounters.def"
#undef USAGE
};

/**
 * The settings file: one object, read at the first use and saved after every change; see SettingsFile.
 */
class PersistentData {
public:
    static constexpr const char* languageStringTR = "tr";
    static constexpr const char* languageStringEN = "en";
    static constexpr const char* languageNameStringTR = "Türkçe";
    static constexpr const char* languageNameStringEN = "English";
    static constexpr const char* cardsClassic = "C";
    static constexpr const char* cardsModern = "M";

    /** Loads or creates the file, unless that has happened. */
    static void refreshInstallationId();
    /** What the server knows this installation by; "-" while there is none. */
    static std::string getDeviceid();
    /** False where it can't be saved: a guest of this run would be somebody else in the next. */
    static bool isDeviceidKept();

    // The last login. -1 and "-1" mean none.
    static int getCurrentlyLoggedInAs();
    /** -1 also signs out of the social network and of Apple. */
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
    /** Forgets id, token and name of the social network. */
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
    /** Gives an installation its first card style, by the age of the account. */
    static void initCardTypeLoggedIn(double accountStartTime);
    static int getHintsEnabled();
    static void saveHintsEnabled(int enabled);

    // What has been asked or told. 1 yes, 0 no, -1 never set.
    static int getGuestEmailWarningGiven();
    static void setGuestEmailWarningGiven(bool given);
    static int getRated();
    static void setRated(bool rated);
    static int getRatedAnswer();
    static void setRatedAnswer(bool answer);
    static int getRateAnswerSentToServer();
    static void setRateAnswerSentToServer(bool sent);

    // Read marks of the club, in milliseconds since 1970.
    static double getLastReadenChatMessageMillis();
    static void saveLastReadenChatMessageMillis(double millis);
    static double getLastSeenApplicationTimeMillis();
    static void saveLastSeenApplicationTimeMillis(double millis);

    /** Counts a use and tells the server, the first few times on this installation. Details follow the line.
     */
    static void reportUse(Usage usage, const std::string& details = {});
#define USAGE(getter, raiser, key, line)           \
    static int getter() { return getCount(#key); } \
    static void raiser() { raise(#key); }
#include "settings/UsageCounters.def"
#undef USAGE

    /** Milliseconds spent loading, for error reports. */
    static inline double persistentDataTotalMillis = 0;
    /** Screens set their texts anew in their resize handlers while it is true. */
    static inline bool languageChangeInProgress = true;

private:
    static int getCount(const char* key);
    static void raise(const char* key);
};

/** Of what there is in both languages, the player's: pictures that carry words, names that the server sends.
 */
template <class T>
const T& inOurLanguage(const T& turkish, const T& english) {
    return PersistentData::getLanguage() == PersistentData::languageStringTR ? turkish : english;
}
