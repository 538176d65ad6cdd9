// The settings of each edition, which never change while the client runs.
#include "facades/C.h"
#include "facades/Start.h"
#include "settings/Deployment.h"

namespace {

struct EditionSettings {
    Edition edition;
    int releaseVersion, port;
    /** `deviceIdStart`: the beginning of the identifier of each new installation. `game`: the name of the
     * game in the web addresses of players' pictures. */
    const char *deviceIdStart, *game;
    /**
     * `gameServicesBackend`: the social network is asked for the player's gaming profile.
     * `appleLogin`: players can sign in with Apple on iOS.
     * `scoreText`: the points of clubs and leagues are called "score".
     * `newMainScreen`: the lobby and the rewards have the newer look.
     * `separateLeaderboard`: the ranking of the richest players has a panel of its own.
     * `clubs` and `league`: the edition has clubs or a weekly league.
     */
    bool gameServicesBackend, appleLogin, scoreText, newMainScreen, separateLeaderboard, clubs, league;
    bool nameChangeNeedsEmail, withoutAdverts;
};

constexpr bool yes = true, no = false;
// clang-format off
constexpr EditionSettings editions[] = {
    // The values of each row are, from left to right: `edition`, `releaseVersion`, `port`, `deviceIdStart`,
    // `game`, `gameServicesBackend`, `appleLogin`, `scoreText`, `newMainScreen`, `separateLeaderboard`,
    // `clubs`, `league`, `nameChangeNeedsEmail` and `withoutAdverts`.
    {Edition::pisti,  99,     8882, "qj-",   "pisti",    no,      yes,  no,   no,    no,   no,   no,    yes,   no},
    {Edition::okey,   100,    8877, "qjOK-", "okey",     no,      no,   yes,  yes,   yes,  no,   yes,   no,    yes},
    {Edition::rummy,  99,     8879, "qjRU-", "rummy500", no,      no,   yes,  yes,   yes,  no,   yes,   no,    no},
    {Edition::gin,    99,     8878, "qjGI-", "gin",      yes,     yes,  yes,  yes,   yes,  no,   yes,   no,    no},
    {Edition::yuzbir, 99,     8828, "qj10-", "101",      yes,     no,   no,   no,    no,   yes,  no,    yes,   no},
};
// clang-format on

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
