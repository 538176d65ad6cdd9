#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/Start.h"
#include "model/OurPlayer.h"
#include "model/Table.h"
#include "protocol/Packet.h"
#include "texts/Storage.h"

namespace {

/** A score at which a game of Pişti can end, and the server's code for it. */
struct EndCode {
    int code, points;
};
constexpr EndCode pistiEndCodes[] = {{5, 51}, {10, 101}, {15, 151}, {20, 201}};

}  // namespace

void TableSettings::setNewSettings(int chatMode, int endCode, int speed, int indicatorOption, bool teamPlay) {
    openChatGame = chatMode;
    setEndPoint(endCode);
    gameSpeed = speed;
    esliMi = teamPlay;
    gostergeli = indicatorOption;
}

void TableSettings::setEndPoint(int endCode) {
    if (Start::isPisti) {
        const auto* found = std::ranges::find(pistiEndCodes, endCode, &EndCode::code);
        endPoint = found == std::end(pistiEndCodes) ? pistiEndCodes[0].points : found->points;
    } else {
        endPoint = Start::isRummy ? endCode * 10 : endCode;
    }
}

int TableSettings::getServerEndPoint() const {
    if (!Start::isPisti) return Start::isRummy ? endPoint / 10 : endPoint;
    const auto* found = std::ranges::find(pistiEndCodes, endPoint, &EndCode::points);
    return found == std::end(pistiEndCodes) ? std::end(pistiEndCodes)[-1].code : found->code;
}

int TableSettings::getBeingAFKlimitFromGameSpeed() const {
    return gameSpeed == 20 ? 4 : gameSpeed == 15 ? 5 : gameSpeed == 10 ? 8 : 10;
}

bool Table::isChatEnabled() const {
    const bool hasWonEnough = OurPlayer::us.win >= C::table_chat_disabled_for_players_below_win;
    const bool isOpen = openChatGame == 1 || (openChatGame == 2 && !gameStarted);
    return (C::table_chat_disabled_for_players_below_win == 0 || hasWonEnough) && C::isTableChatEnabled &&
           isOpen;
}

std::string TableSettings::getChatOnOffText() const {
    return Storage::getValue(openChatGame == 1 ? "On" : "Off");
}

std::string TableSettings::getOyuncuSayisiText() const {
    if (playerAmount != 4) return "2 " + Storage::getValue("Pla");
    return "4 (" + Storage::getValue(esliMi ? "Team" : "Solo") + ")";
}

std::string TableSettings::getGameModeText(int mode) {
    static constexpr const char* keys[] = {"GameMode1", "GameMode2", "GameMode3"};
    return Storage::getValue(keys[std::clamp(mode, 1, 3) - 1]);
}

std::string TableSettings::getGameSpeedText() const {
    return std::to_string(gameSpeed) + " " + Storage::getValue("Seconds");
}

bool Table::requestTableNameFromServer() {
    if (std::exchange(hasRequestedName, true)) return false;
    Packet request(C::packetCodeRequestNameOfTable);
    request.putInt(tableID);
    Start::logicClass->sendPacketToHost(request);
    return true;
}

void Table::saveObtainedNameFromServer(int id, const std::string& name) {
    if (hasObtainedName || id != tableID) return;
    tableNamee = name;
    hasObtainedName = true;
}
