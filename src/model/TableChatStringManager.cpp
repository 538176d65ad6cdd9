#include "model/TableChatStringManager.h"

#include "facades/C.h"
#include "facades/Start.h"
#include "model/OurPlayer.h"
#include "model/Player.h"
#include "model/Table.h"
#include "texts/Storage.h"

namespace {

struct Colors {
    const char *name, *event, *game;
};
constexpr Colors onLightGround{"0033FF", "0033FF", "3A7500"};
constexpr Colors onDarkGround{"33ff68", "eaeded", "00bfff"};

const Colors& colors() { return Start::isHorizontalNewUI ? onDarkGround : onLightGround; }

std::string colored(const char* color, const std::string& content) {
    return "<font color='#" + std::string(color) + "'>" + content + "</font>";
}

std::string nameOf(const Player& player) { return TableChatStringManager::stringiVer(player.facebookName); }

std::shared_ptr<Player> playerAt(int seat) {
    return OurPlayer::activeTable ? OurPlayer::activeTable->arrayPlayers[seat] : nullptr;
}

/** Returns a line such as "Ayşe, entered table.". `more` replaces {2} in the text. The line is
 * empty if the seat is empty. */
std::string eventOf(int seat, const char* key, const std::string& more = "") {
    const auto player = playerAt(seat);
    return player ? colored(colors().event, Storage::fill(key, {nameOf(*player), more})) : "";
}

std::string missedMove(const char* keyForUs, const char* keyForOthers, int movesLeft, int seat) {
    const std::string left = std::to_string(movesLeft);
    if (OurPlayer::activeTable && seat == OurPlayer::activeTable->mySeat)
        return colored(colors().event, Storage::fill(keyForUs, {left}));
    return eventOf(seat, keyForOthers, left);
}

}  // namespace

std::string TableChatStringManager::stringiVer(const std::string& text) {
    std::string plain = text;
    std::erase(plain, '<');
    return plain;
}

std::string TableChatStringManager::getOurPlayerSittedToTableString() {
    return colored(colors().event, Storage::fill("TableEnter", {stringiVer(OurPlayer::us.facebookName)}));
}

std::string TableChatStringManager::getPlayerSittedToTableString(int seat) {
    return eventOf(seat, "TableEnter");
}

std::string TableChatStringManager::playerExitStatusNotConfirmed(int seat) {
    return eventOf(seat, "TableDiss");
}

std::string TableChatStringManager::getPlayerExitedFromTableString(int seat, int reason) {
    const auto& table = OurPlayer::activeTable;
    if (!table) return "";
    if (!table->gameStarted)
        return eventOf(seat, reason == kicked         ? "TableKick"
                             : reason == disconnected ? "TableDiss2"
                                                      : "TableLeft");
    const bool isPenalty =
        Start::isPisti && table->isPointGame() && table->getCurrentPlayerAmount() == table->playerAmount;
    const char* how = reason == disconnected      ? (isPenalty ? "TableLeft01" : "TableLeft04")
                      : reason == removedFromGame ? (isPenalty ? "TableLeft02" : "TableLeft05")
                                                  : (isPenalty ? "TableLeft03" : "TableLeft06");
    return eventOf(seat, how,
                   Storage::getValue(Start::isPisti ? "TableBotContinue" : "TableBotContinuePure"));
}

std::string TableChatStringManager::getTableHostChangedString() {
    return OurPlayer::activeTable ? eventOf(OurPlayer::activeTable->hostSeatID, "TableOwCh") : "";
}

std::string TableChatStringManager::getTableGameIsEndingString() {
    const auto& table = OurPlayer::activeTable;
    if (!table) return "";
    const bool hasBots = table->howManyBotIsThereInTable() > 0;
    return colored(colors().game, Storage::getValue("TableGameEnd") +
                                      (hasBots ? Storage::getValue("BotLeft") : std::string()));
}

std::string TableChatStringManager::getSettingsChangingString(int chatMode, int endCode, int speed,
                                                              int /*indicatorOption*/, bool teamPlay) {
    const auto& table = OurPlayer::activeTable;
    if (!table) return "";
    std::string changes;
    const auto note = [&](bool isChanged, const char* setting) {
        if (isChanged) changes += (changes.empty() ? "" : ", ") + Storage::getValue(setting);
    };
    note(chatMode != table->openChatGame, "ChatSetting");
    note(endCode != table->getServerEndPoint(), "EndSetting");
    note(speed != table->gameSpeed, "SpeedSetting");
    note(teamPlay != table->esliMi, "TeamSetting");
    if (changes.empty()) return "";
    return colored(colors().game, Storage::fill("SettingsChanged", {changes}));
}

std::string TableChatStringManager::gameStartStatusInformationComing(int status) {
    if (status & Table::gameRuns) {
        C::playStartSound();
        return colored(colors().game, Storage::getValue("GameStart") + "...");
    }
    const auto& table = OurPlayer::activeTable;
    if (!Start::isPisti || !table) return "";
    for (int seat = 0; seat < table->seatCount(); ++seat) {
        if (!(status >> seat & 1) || table->arrayPlayerReady[seat]) continue;
        const auto player = playerAt(seat);
        return player ? colored(colors().game, Storage::fill("ReadyS", {nameOf(*player)})) : "";
    }
    return "";
}

std::string TableChatStringManager::gameMissingPlayingACardString(int movesLeft, int seat) {
    return missedMove("YouMissedCard", "PlayerMissedCard", movesLeft, seat);
}
std::string TableChatStringManager::gameMissingPlayingTurnString(int movesLeft, int seat) {
    return missedMove("YouMissedTurn", "PlayerMissedTurn", movesLeft, seat);
}

std::string TableChatStringManager::addNameToReceivedMessage(int seat, const std::string& message) {
    return addNameToReceivedMessageWithPlayer(playerAt(seat), message);
}

std::string TableChatStringManager::addNameToReceivedMessageWithPlayer(const std::shared_ptr<Player>& player,
                                                                       const std::string& message) {
    return player ? colored(colors().name, nameOf(*player) + ": ") + stringiVer(message) : "";
}
