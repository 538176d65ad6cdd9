// The settings of each edition, which never change while the client runs.
#include "facades/C.h"
#include "facades/Start.h"
#include "settings/Deployment.h"

namespace {

struct EditionSettings {
    Edition edition;
    int releaseVersion = 99;
    int port;
    /** The beginning of the identifier of each new installation. */
    const char* deviceIdStart;
    /** The name of the game in the web addresses of players' pictures. */
    const char* game;
    /** The client asks the social network for the player's gaming profile. */
    bool gameServicesBackend = false;
    /** Players can sign in with Apple on iOS. */
    bool appleLogin = false;
    /** The points of clubs and leagues are called "score". */
    bool scoreText = false;
    /** The landscape lobby and the panels for rewards have two designs. If true, the newer design is used. */
    bool newMainScreen = false;
    /** The ranking of the richest players has a panel of its own. */
    bool separateLeaderboard = false;
    bool clubs = false;
    bool league = false;
    bool nameChangeNeedsEmail = false;
    bool withoutAdverts = false;
};

constexpr EditionSettings editions[] = {
    {
        .edition = Edition::pisti,
        .port = 8882,
        .deviceIdStart = "qj-",
        .game = "pisti",
        .appleLogin = true,
        .nameChangeNeedsEmail = true,
    },
    {
        .edition = Edition::okey,
        .releaseVersion = 100,
        .port = 8877,
        .deviceIdStart = "qjOK-",
        .game = "okey",
        .scoreText = true,
        .newMainScreen = true,
        .separateLeaderboard = true,
        .league = true,
        .withoutAdverts = true,
    },
    {
        .edition = Edition::rummy,
        .port = 8879,
        .deviceIdStart = "qjRU-",
        .game = "rummy500",
        .scoreText = true,
        .newMainScreen = true,
        .separateLeaderboard = true,
        .league = true,
    },
    {
        .edition = Edition::gin,
        .port = 8878,
        .deviceIdStart = "qjGI-",
        .game = "gin",
        .gameServicesBackend = true,
        .appleLogin = true,
        .scoreText = true,
        .newMainScreen = true,
        .separateLeaderboard = true,
        .league = true,
    },
    {
        .edition = Edition::yuzbir,
        .port = 8828,
        .deviceIdStart = "qj10-",
        .game = "101",
        .gameServicesBackend = true,
        .clubs = true,
        .nameChangeNeedsEmail = true,
    },
};

std::string advertIdentifier(std::string_view key) {
    return Deployment::value(Start::isAndroid() ? nameOf(Start::edition()) : "adverts", key);
}

}  // namespace

void C::setGameSpecificVariables() {
    const auto& it = *std::ranges::find(editions, Start::edition(), &EditionSettings::edition);
    const std::string_view section = nameOf(it.edition);
    releaseVersion = it.releaseVersion;
    hostName = Deployment::value(section, "server");
    port = it.port;
    deviceIdStartString = it.deviceIdStart;
    appIDatGooglePlayStore = Deployment::value(section, "store");
    marketURL = "market://details?id=" + appIDatGooglePlayStore;
    gameString = std::string("&game=") + it.game;
    usingGameServicesBackendFromFacebook = it.gameServicesBackend;
    canAddAppleLoginButton = it.appleLogin;
    useScoreTextNotPointInLeagues = it.scoreText;
    useMainScreenV2 = it.newMainScreen;
    leaderboardPanelSeperateFromLeague = it.separateLeaderboard;
    canGameInitClubModule = it.clubs;
    canGameInitLeagueModule = it.league;
    nameChangeRequiresEmailEntered = it.nameChangeNeedsEmail;
    adsRemoved = it.withoutAdverts;
    privacyLink = Deployment::value("links", "privacy");
}

std::string C::getAdvertsAppId() { return advertIdentifier("adverts-app"); }
std::string C::getAdvertsBannerId() { return advertIdentifier("adverts-banner"); }
std::string C::getAdvertsInterstitialId() { return advertIdentifier("adverts-interstitial"); }
std::string C::getAdvertsRewardedId() { return advertIdentifier("adverts-rewarded"); }
