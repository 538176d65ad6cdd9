// The four ways to sign in, up to the point where the game server is called.
#include "engine/time/Scheduler.h"
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "facades/Start.h"
#include "model/OurPlayer.h"
#include "protocol/Packet.h"
#include "session/AppleSigninQiv.h"
#include "session/FacebookMagneto.h"
#include "session/FacebookQiv.h"
#include "settings/PersistentData.h"
#include "signin/BaglanmaEkraniS.h"
#include "texts/Storage.h"

namespace {

// The extension may still be starting: for so long we ask it whether it is ready.
constexpr double askAgainSeconds = 0.25;
constexpr int mostAsks = 200;

constexpr int noWay = -1;
constexpr int linkMySocialAccount = 8;  // sub-code of packetCodeEmailAndPassword

/** Who asked to be linked: an identity that comes late is nobody else's. */
std::string accountToLink;

}  // namespace

void LogicClass::initFacebookLogin() {
    PersistentData::saveCurrentlyLoggedInAs(noWay);
    loginWayPressed(loginWithFacebook);
}
void LogicClass::initGuestLogin() {
    PersistentData::saveCurrentlyLoggedInAs(noWay);
    loginWayPressed(loginWithGuest);
}
void LogicClass::initAppleLogin() {
    PersistentData::saveCurrentlyLoggedInAs(noWay);
    loginWayPressed(loginWithApple);
}
void LogicClass::initEmailLogin(const std::string& email, const std::string& password) {
    PersistentData::saveCurrentlyLoggedInAs(noWay);
    emailToLogin = email;
    passwordToLogin = password;
    loginWayPressed(loginWithEmail);
}

// ---- The social network

void LogicClass::initFacebookQiv() { facebookQiv->init(); }

void LogicClass::connectFacebook() {
    initFacebookQiv();
    accountToLink = OurPlayer::us.facebookID;
    BaglanmaEkraniS::addNewLine(Storage::getValue("Conn05") + (Start::isMobile() ? "" : ".."));
    // An identity from earlier in the run saves the player a second sign-in after a drop.
    wereWeDisconnectedHoweverFbDataExisting = facebookMagnetoo->isHeld();
    if (facebookMagnetoo->weAreDisconnectedIfWeHaveValuesWeShouldContinue()) return;
    giveUpSocialSignInAfterSilence();
    if (!Start::isMobile()) return facebookMagnetoo->initFM();
    facebookQiv->requestProfileForQivEnabled = true;
    engine::every(
        this, askAgainSeconds, [this] { facebookQiv->requestProfileCallForFacebookQiv(); }, mostAsks);
}

/** The player stands at the sign-in or in the account page, and would wait for ever. An open window of the
 * network isn't silence. */
void LogicClass::giveUpSocialSignInAfterSilence() {
    silenceOfSocialNetwork.cancel();
    silenceOfSocialNetwork = engine::after(this, askAgainSeconds * mostAsks, [this] {
        const bool isAnswered =
            Start::isMobile() ? !facebookQiv->requestProfileForQivEnabled : facebookMagnetoo->isHeld();
        const bool isStillWanted = facebookConnectionFor == "Add"
                                       ? accountToLink == OurPlayer::us.facebookID
                                       : baglanmaBicimi == loginWithFacebook && !connectionEstablished;
        if (isAnswered || !isStillWanted) return;
        facebookQiv->requestProfileForQivEnabled = false;
        facebookMagnetoo->removeSavedFacebookValuesLoggedOut();
        facebookQivGirisBasarisiz("");
    });
}

void LogicClass::facebookAsamasiGecildi(const std::string& id, const std::string& firstName) {
    const bool isToLink = facebookConnectionFor == "Add";
    if (isToLink ? accountToLink != OurPlayer::us.facebookID : baglanmaBicimi != loginWithFacebook) return;
    if (!wereWeDisconnectedHoweverFbDataExisting) BaglanmaEkraniS::addNewLine(Storage::getValue("Conn06"));
    wereWeDisconnectedHoweverFbDataExisting = false;
    OurPlayer::us.userFacebookID = id;
    OurPlayer::userFacebookName = firstName;
    if (isToLink)
        linkSocialAccount();
    else
        createAndStartConnection();
}

/** The server's answer tells whether our account has it now; until then we have none. */
void LogicClass::linkSocialAccount() {
    Packet request(C::packetCodeEmailAndPassword);
    request.putByte(linkMySocialAccount);
    request.putUTFStringWithShortInformer(OurPlayer::us.userFacebookID);
    request.putUTFStringWithShortInformer(facebookMagnetoo->token());
    sendPacketToHost(request);
    OurPlayer::us.userFacebookID.clear();
}

void LogicClass::facebookQivGirisBasarisiz(const std::string& reason) {
    const std::string text = Storage::getValue("Conn04") + " " + reason;
    if (facebookConnectionFor == "Add") return mainClass->uyariMesajiEkraninaYazVeOneGetir(text);
    if (PersistentData::getCurrentlyLoggedInAs() != noWay) disconnectedOnce = true;
    updatePanelsThatConnectionAndFBDependent();
    BaglanmaEkraniS::addNewLine(text);
}

void LogicClass::logoutQivFacebook() {
    facebookQiv->logout();
    if (facebookMagnetoo) facebookMagnetoo->removeSavedFacebookValuesLoggedOut();
}

// ---- Apple

void LogicClass::connectApple() {
    if (!Start::isMobile()) return;
    appleSignin->init();
    appleSignin->login();
}

void LogicClass::appleQivSuccess(const std::string& id, const std::string& name, const std::string& email,
                                 const std::string& code, bool sessionLogin) {
    if (baglanmaBicimi != loginWithApple) return;
    OurPlayer::appleID = id;
    OurPlayer::userFacebookName = name;
    OurPlayer::email = email;
    authCode = code.size() < 2 ? PersistentData::getLastLoggedInRefreshToken() : code;
    isAppleQivConnectionSessionLogin = sessionLogin;
    createAndStartConnection();
}

void LogicClass::appleQivError(const std::string& reason) {
    if (PersistentData::getCurrentlyLoggedInAs() != noWay) disconnectedOnce = true;
    updatePanelsThatConnectionAndFBDependent();
    BaglanmaEkraniS::addNewLine(Storage::getValue("Conn00") + " " + reason);
}

void LogicClass::appleQivRevoked() {
    PersistentData::saveCurrentlyLoggedInAs(noWay);
    BaglanmaEkraniS::addNewLine(Storage::getValue("Conn50"));
    connectionCloseDontTryToReconnect();
    BaglanmaEkraniS::addNewLine(Storage::getValue("Relog"));
    updatePanelsThatConnectionAndFBDependent();
}

void LogicClass::appleQivLogout() { appleSignin->logout(); }
