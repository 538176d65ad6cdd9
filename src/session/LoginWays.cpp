// The four ways to sign in, up to the moment when the client connects to the game server.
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

// The sign-in extension may still be starting. The client asks it at this interval whether it is ready, and
// stops after `mostAsks` attempts.
constexpr double askAgainSeconds = 0.25;
constexpr int mostAsks = 200;

constexpr int noWay = -1;
constexpr int linkMySocialAccount = 8;  // sub-code of packetCodeEmailAndPassword

/** The account that is to be linked to the social network. If another account has signed in before the
 * identity arrives, the identity isn't used. */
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

// ---- Signing in with the social network

void LogicClass::initFacebookQiv() { facebookQiv->init(); }

void LogicClass::connectFacebook() {
    initFacebookQiv();
    accountToLink = OurPlayer::us.facebookID;
    BaglanmaEkraniS::addNewLine(Storage::getValue("Conn05") + (Start::isMobile() ? "" : ".."));
    // If the identity is still known from an earlier login, the player needn't sign in to the
    // social network again.
    wereWeDisconnectedHoweverFbDataExisting = facebookMagnetoo->isHeld();
    if (facebookMagnetoo->weAreDisconnectedIfWeHaveValuesWeShouldContinue()) return;
    giveUpSocialSignInAfterSilence();
    if (!Start::isMobile()) return facebookMagnetoo->initFM();
    facebookQiv->requestProfileForQivEnabled = true;
    engine::every(
        this, askAgainSeconds, [this] { facebookQiv->requestProfileCallForFacebookQiv(); }, mostAsks);
}

/** Reports a failure if the social network doesn't answer in time, because the player would otherwise wait
 * for ever. A sign-in window that is open counts as an answer. */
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

/** Asks the server to link the social identity to our account. The identity is cleared here and set again
 * when the server has confirmed the link. */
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

// ---- Signing in with Apple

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
