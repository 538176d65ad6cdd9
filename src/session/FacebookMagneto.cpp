#include "session/FacebookMagneto.h"

#include "facades/Start.h"
#include "model/OurPlayer.h"
#include "session/FacebookMagnetoOUR.h"
#include "session/SocialExtension.h"

FacebookMagneto::FacebookMagneto() : fmOUR(std::make_unique<FacebookMagnetoOUR>(*this)) {}
FacebookMagneto::~FacebookMagneto() = default;

bool FacebookMagneto::hasProvider() {
    if (Start::isMobile()) return SocialExtension::installed != nullptr;
    return FacebookMagnetoOUR::pageBridge || !FacebookMagnetoOUR::pageStartParameters.empty();
}

void FacebookMagneto::initFM() {
    if (!Start::isMobile()) fmOUR->initFM();
}

void FacebookMagneto::oneApiConnected(const std::string& id, const std::string& token,
                                      const std::string& name) {
    idd = id;
    accessToken = token;
    firstName = name;
    connectionMade = true;
    OurPlayer::facebookAccessKey = accessToken;
    for (const auto& observer : observers) observer->facebookAsamasiGecildi(idd, firstName);
}

bool FacebookMagneto::weAreDisconnectedIfWeHaveValuesWeShouldContinue() {
    if (!connectionMade) return false;
    // Passes copies of the texts, because an observer may log out and so clear the originals.
    oneApiConnected(std::string(idd), std::string(accessToken), std::string(firstName));
    return true;
}

void FacebookMagneto::removeSavedFacebookValuesLoggedOut() {
    connectionMade = false;
    idd.clear();
    accessToken.clear();
    firstName.clear();
    fmOUR->forget();
}
