// What the player switches and the server keeps: table chat, invitations, the language. It holds here at
// once; the server hears of it a little later, and only if something is left to tell by then.
#include "engine/Tools.h"
#include "engine/time/Scheduler.h"
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "facades/Start.h"
#include "menu/UstPanelSoundOptionsS.h"
#include "model/OurPlayer.h"
#include "protocol/ConnectionSocket.h"
#include "protocol/Packet.h"
#include "settings/PersistentData.h"

namespace {

// Longer than the pauses below: the call that follows the last change always finds its way free.
constexpr double switchDelay = 2, languageDelay = 6;

/** What the server was told last in this login, and when. */
struct Told {
    const double pause;
    int value = 0;
    double time = 0;         // 0: nothing yet
    bool isWaiting = false;  // a change has yet to be told

    bool isNews(int now) const {
        return engine::Tools::getTimeInMillis() - time > pause && (time == 0 || value != now);
    }
    void note(int now) {
        value = now;
        time = engine::Tools::getTimeInMillis();
        isWaiting = false;
    }
    void forget() { time = 0, isWaiting = false; }
    /** Nothing can wait any longer; true when something does. */
    bool endPause() {
        time = std::min(time, 1.0);
        return isWaiting;
    }
};

Told tableChat{1'900}, invitations{1'900}, language{5'000};

void tellIfNews(Told& told, int code, bool isOn) {
    if (!Start::logicClass || !told.isNews(isOn)) return;
    told.note(isOn);
    Packet packet(code);
    packet.putByte(1);
    packet.putByte(isOn ? 1 : 0);
    Start::logicClass->sendPacketToHost(packet);
}

void tellLater(Told& told, double seconds, void (*tell)()) {
    told.isWaiting = true;
    engine::afterGlobal(seconds, tell);
}

}  // namespace

void C::forgetWhatServerWasTold() {
    for (Told* told : {&tableChat, &invitations, &language}) told->forget();
}

void C::tellWaitingChanges() {
    if (tableChat.endPause()) updateServerCallForIsTableChatEnabled();
    if (invitations.endPause()) updateServerCallForIsInviteEnabled();
    if (language.endPause()) updateServerCallForLanguageCode();
    UstPanelSoundOptionsS::updateServerCallForSounds();
}

void C::changeIsTableChatEnabled(bool enabled, bool tellServer) {
    isTableChatEnabled = enabled;
    if (LogicClass::mainClass) screens().refreshMenuPage();
    if (Start::logicClass)
        Start::logicClass->aPlayerChangedTableChatEnabled(OurPlayer::us.playerIndex, enabled);
    if (tellServer) tellLater(tableChat, switchDelay, &C::updateServerCallForIsTableChatEnabled);
}
void C::updateServerCallForIsTableChatEnabled() {
    tellIfNews(tableChat, packetCodeChangePlayerIsTableChatEnabled, isTableChatEnabled);
}

void C::changeIsInviteEnabled(bool enabled, bool tellServer) {
    isInviteEnabled = enabled;
    if (LogicClass::mainClass) screens().refreshMenuPage();
    if (tellServer) tellLater(invitations, switchDelay, &C::updateServerCallForIsInviteEnabled);
}
void C::updateServerCallForIsInviteEnabled() {
    tellIfNews(invitations, packetCodeChangeIsInviteEnabled, isInviteEnabled);
}

void C::tellServerLanguageCode() {
    if (language.time == 0) return updateServerCallForLanguageCode();
    tellLater(language, languageDelay, [] { updateServerCallForLanguageCode(); });
}

void C::updateServerCallForLanguageCode(ConnectionSocket* connection) {
    const int code = PersistentData::getCurrentLanguageCode();
    if (!connection && !language.isNews(code)) return;
    Packet packet(packetCodeMyLanguageIsThis);
    packet.putByte(code);
    // A link for one question says nothing about what the game connection has told.
    if (connection) return connection->sendPacketToHost(packet);
    if (!Start::logicClass) return;
    language.note(code);
    Start::logicClass->sendPacketToHost(packet);
}
