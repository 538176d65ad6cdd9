// Settings that the server stores for the player: table chat, invitations and the language. A change takes
// effect in the client at once. The server receives it a little later, and only if the value still differs
// from the last one sent.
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

// The delay before a change is sent to the server, in seconds. Each setting also has a `pause`, the shortest
// time between two messages. The delay must be longer than the pause, because a message that is due during
// the pause isn't sent.
constexpr double switchDelay = 2, languageDelay = 6;

/** The last value that was sent to the server in this login, and the time when it was sent. */
struct Told {
    const double pause;  // the shortest time between two messages, in milliseconds
    int value = 0;
    double time = 0;         // 0: nothing has been sent yet
    bool isWaiting = false;  // a change must still be sent

    bool isNews(int now) const {
        return engine::Tools::getTimeInMillis() - time > pause && (time == 0 || value != now);
    }
    void note(int now) {
        value = now;
        time = engine::Tools::getTimeInMillis();
        isWaiting = false;
    }
    void forget() { time = 0, isWaiting = false; }
    /** Allows the next message at once, even if the pause after the last message isn't over yet. Returns true
     * if a change must still be sent. */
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
    // `connection` is set if the language is sent before the login, on a separate connection. The language
    // isn't marked as sent then, so that the client sends it again on the game connection after the login.
    if (connection) return connection->sendPacketToHost(packet);
    if (!Start::logicClass) return;
    language.note(code);
    Start::logicClass->sendPacketToHost(packet);
}
