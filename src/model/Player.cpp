#include "model/Player.h"

#include "engine/Tools.h"
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/Start.h"
#include "model/OurPlayer.h"
#include "protocol/Packet.h"
#include "texts/Storage.h"

using engine::Tools;

namespace {
constexpr double pauseBeforeFirstAnswer = 1000, pauseAfterAnswer = 5000;  // in milliseconds
}

bool Player::canShowPicture() const {
    const bool isUs = playerIndex == OurPlayer::us.playerIndex;
    return isUs || canShowProfileTrueMaker || !C::client_picture_censorship_enabled ||
           win >= C::minimumWinCountToShowProfilePhoto;
}

std::string Player::getInGameText() const { return Storage::getValue(inGame ? "Ingame" : "Waiting"); }

std::string Player::getGameStartDate() const {
    const std::tm date = Tools::getLocalTime(startTime);
    return std::to_string(date.tm_mday) + "." + std::to_string(date.tm_mon + 1) + "." +
           std::to_string(date.tm_year + 1900);
}

bool Player::requestAdditionalPlayerInfoFromServer() {
    const double now = Tools::getTimeInMillis();
    if (now - lastStatsGetTime <= (gotStats ? pauseAfterAnswer : pauseBeforeFirstAnswer)) return false;
    lastStatsGetTime = now;
    Packet request(C::packetCodeRequestStatsOfPlayer);
    request.putInt(playerIndex);
    Start::logicClass->sendPacketToHost(request);
    return true;
}

void Player::receivedStats(const PlayerStatistics& statistics) {
    static_cast<PlayerStatistics&>(*this) = statistics;
    gotStats = true;
    lastStatsGetTime = Tools::getTimeInMillis();
}
