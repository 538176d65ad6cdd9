// Single requests that screens and dialogs send to the server through the session.
#include "engine/time/Clock.h"
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "protocol/Packet.h"
#include "settings/PersistentData.h"

namespace {

constexpr double leaderboardPauseMillis = 3000;

enum class RateQuestion { rewarded, plain };

Packet rateAnswer(RateQuestion question, int answer) {
    // The client saves that the answer was sent before it really sends the answer. So the answer is never
    // sent twice, but it is lost if the connection fails.
    PersistentData::setRateAnswerSentToServer(true);
    Packet packet(C::packetCodeRateApp);
    packet.putByte(static_cast<int>(question));
    packet.putByte(answer);
    return packet;
}

}  // namespace

void LogicClass::sendLogCommon(const std::string& text) {
    Packet packet(C::packetCodeLogCommon);
    packet.putByte(0);
    packet.putUTFStringWithShortInformer(text);
    sendPacketToHost(packet);
}

void LogicClass::sendHalfGameJoinAnswer(bool join) {
    Packet packet(C::packetCodeHalfGame);
    packet.putDouble(C::halfGameTime);
    packet.putInt(C::halfGameIndex);
    packet.putByte(join);
    sendPacketToHost(packet);
}

void LogicClass::sendUnrewardedRateAnswer(int answer) {
    sendPacketToHost(rateAnswer(RateQuestion::plain, answer));
}

void LogicClass::sendRewardedRateAnswer(int answer) {
    sendPacketToHost(rateAnswer(RateQuestion::rewarded, answer));
}

void LogicClass::requestLeaderboard() {
    const double now = engine::wallMillis();
    if (now - lastLeaderboardRequestMillis <= leaderboardPauseMillis) return;
    lastLeaderboardRequestMillis = now;
    Packet packet(C::packetCodeLeaderboard);
    packet.putByte(1);
    sendPacketToHost(packet);
}
