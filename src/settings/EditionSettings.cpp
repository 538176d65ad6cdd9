// The settings of each edition, which never change while the client runs.
#include "facades/C.h"
#include "facades/Start.h"
#include "settings/Deployment.h"

namespace {

struct EditionSettings {
    Edition edition;
    int releaseVersion, port;
    const char *deviceIdStart, *game;
    bool gameServicesBackend, appleLogin, scoreText, newMainScreen, separateLeaderboard, clubs, league;
    bool nameChangeNeedsEmail, withoutAdverts;
};

constexpr bool yes = true, no = false;
// clang-format off
constexpr EditionSettings editions[] = {
    // edition        version port  device   game        services apple score screen board clubs league e-mail no adverts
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
