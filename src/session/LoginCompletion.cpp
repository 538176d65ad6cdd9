// Reads the server's answer to a login, which contains our account, and opens the lobby.
#include "events/league/League.h"
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "facades/Start.h"
#include "lobby/GirisEkraniS.h"
#include "model/ClubDatabase.h"
#include "model/OfOneAccount.h"
#include "model/OurPlayer.h"
#include "protocol/ConnectionSocket.h"
#include "protocol/Fields.h"
#include "settings/PersistentData.h"
#include "signin/BaglanmaEkraniS.h"
#include "texts/Storage.h"
#include "topbar/UstBilgiEkraniS.h"
#include "ui/screens/PanelSlots.h"

namespace {

using Body = LogicClass::Body;

constexpr int winsWithoutEmail = 10;

void readAccount(Body& body) {
    OurPlayer::us.point = std::floor(body.readDouble());
    OurPlayer::us.isBOOST = body.readBoolean();
    body.readDouble();  // an unused value
    OurPlayer::timeVIP = body.readDouble();
    OurPlayer::timeSHIELD = body.readDouble();
    OurPlayer::us.isVIP = body.readBoolean();
    OurPlayer::us.isSHIELD = body.readBoolean();
    OurPlayer::us.startTime = body.readDouble();
    OurPlayer::us.win = body.readInt();
    OurPlayer::us.lose = body.readInt();
    OurPlayer::us.run = body.readInt();
    OurPlayer::us.facebookName = fields::name(body);
    if (OurPlayer::signedIn(Packet::readUTFStringWithShortInformer(body))) OfOneAccount::forgetAll();
    OurPlayer::us.userFacebookID = Packet::readUTFStringWithShortInformer(body);
    OurPlayer::email = Packet::readUTFStringWithShortInformer(body);
    OurPlayer::isPasswordNotEmpty = body.readBoolean();
    OurPlayer::us.prefersPicture = body.readByte();
    OurPlayer::us.pictureIndex = body.readByte();
    OurPlayer::updateNameWithFacebook = body.readByte();
    OurPlayer::requestedNameStatus = body.readInt();
    OurPlayer::timeBOOST = body.readDouble();
    OurPlayer::us.facebookAccountVerified = true;
}

void readLevelAndSwitches(Body& body) {
    OurPlayer::us.level = body.readShort();
    OurPlayer::levelUpExperienceRemain = body.readShort();
    OurPlayer::levelUpExperienceRange = body.readShort();
    C::isTableChatEnabled = body.readBoolean();
    C::isInviteEnabled = body.readBoolean();
}

/** Reads our club. These fields are missing if we are in no club, and older servers may send only some of
 * them, so a packet that ends early is no error. */
void readClub(Body& body) try {
    OurPlayer::us.clubID = body.readDouble();
    const int amblem = body.readShort();
    ClubDatabase::addData(OurPlayer::us.clubID, fields::name(body), amblem);
} catch (const engine::EndOfData&) {
}

void adviseGuestToGiveEmail() {
    const bool isReachable =
        OurPlayer::IsFacebookIntegratedAccount() || !OurPlayer::email.value_or("").empty();
    if (isReachable || OurPlayer::us.win <= winsWithoutEmail) return;
    if (PersistentData::getGuestEmailWarningGiven() == 1) return;
    PersistentData::setGuestEmailWarningGiven(true);
    screens().uyariMesajiEkraninaYazVeOneGetir(Storage::getValue("Guest01"));
}

}  // namespace

void LogicClass::packetID_0_Geldi(Body& body) {
    ClubDatabase::reset();
    BaglanmaEkraniS::addNewLine(Storage::getValue("Conn08"));
    OurPlayer::us.playerIndex = body.readInt();
    if (connection) connection->receivedClientIndexNumberFromThisConnection = OurPlayer::us.playerIndex;
    readAccount(body);
    if (!Start::isPisti) {
        readLevelAndSwitches(body);
        readClub(body);
    }

    loginSilence.cancel();
    // If the player pressed a login button again during this login, no second login is started.
    isLoginWaiting = false;
    mainClass->saklaBaglanmaEkrani();
    mainClass->gosterGirisEkrani();
    mainClass->panels().tell(&GirisEkraniS::showAds);
    userInfoArrived();
    mainClass->panels().tell(&UstBilgiEkraniS::infoArrived);
    mainClass->refreshShop();
    mainClass->refreshAccountPage();
    saveLoginForNextStart();
    PersistentData::initCardTypeLoggedIn(OurPlayer::us.startTime);
    updatePanelsThatConnectionAndFBDependent();
    mainClass->refreshMenuPage();
    adviseGuestToGiveEmail();

    const bool hasNeverPlayed = OurPlayer::us.win == 0 && OurPlayer::us.lose == 0 && OurPlayer::us.run == 0;
    if (Start::isPisti && hasNeverPlayed && C::client_tutorial_enabled &&
        PersistentData::getLoginAmount() <= 1)
        mainClass->makeTutorialPanelVisible();
    // After a new login no search for a game is running, so the buttons of the lobby stop their animations.
    mainClass->panels().tell(&GirisEkraniS::stopAnimationsNowTournamentButton);
    mainClass->panels().tell(&GirisEkraniS::stopAnimationsNowQuickGameButton);
    mainClass->removeLoginNotificationZone();
    C::tellServerLanguageCode();
    League::newLogin();
    if (C::auto_direct_to_first_game && hasNeverPlayed) mainClass->makeDoYouWantToJoinYourFirstGameVisible();
    mainClass->panels().giveNextTurnSoon();
}

void LogicClass::saveLoginForNextStart() {
    PersistentData::saveCurrentlyLoggedInAs(baglanmaBicimi);
    PersistentData::saveLastLoggedInFid(OurPlayer::us.facebookID);
    if (baglanmaBicimi == loginWithEmail)
        PersistentData::saveLastLoggedInEmail(OurPlayer::email.value_or(""));
    if (baglanmaBicimi != loginWithApple) return;
    PersistentData::saveLastLoggedInAppleID(OurPlayer::appleID);
    if (!authCode.empty()) PersistentData::saveLastLoggedInRefreshToken(authCode);
}
