// The table screen's reactions to events at the table. Most events add a line to the chat and are
// then passed to the table zone.
#include "engine/text/Utf8.h"
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "model/OurPlayer.h"
#include "model/Table.h"
#include "model/TableChatStringManager.h"
#include "table/EmojiPanel.h"
#include "table/MasaChatAlaniS.h"
#include "table/MasaEkraniS.h"

using Lines = TableChatStringManager;

namespace {

/** Cuts a received message to the length that players can type here.
 * Longer messages could cover the table. */
std::string asWritten(const std::string& received) {
    return engine::oneLine(received, MasaChatAlaniS::longestMessage);
}

}  // namespace

void MasaEkraniS::masayaGiriliyor() {
    chatZone->clearTextInput();
    chatZone->clearText();
    say(Lines::getOurPlayerSittedToTableString());
    screens().removeQuestionsAboutTable();
    tableZone->masayaGiriliyor();
    tableZone->refreshClubNotificationCount();
}

void MasaEkraniS::detailedTableInformationArrived() {
    tableZone->detailedTableInformationArrived();
    chatZone->updateTextinputEnableStatusAccordingToCurrentTable();
}

void MasaEkraniS::playerSitted(int seat) {
    if (OurPlayer::activeTable && seat != OurPlayer::activeTable->mySeat) C::playJoinSound();
    say(Lines::getPlayerSittedToTableString(seat));
    tableZone->playerSitted(seat);
}

void MasaEkraniS::playerExited(int seat, int reason, const std::string& farewell, bool isHostNew) {
    say(farewell);
    if (isHostNew && tableZone->tellsWhoHosts()) say(Lines::getTableHostChangedString());
    tableZone->playerExited(seat, reason);
}

void MasaEkraniS::playerExitStatusNotConfirmed(int seat) {
    say(Lines::playerExitStatusNotConfirmed(seat));
    tableZone->playerExitStatusNotConfirmed(seat);
}

void MasaEkraniS::playerChatEnabledChanged(int seat) {
    if (OurPlayer::activeTable && seat == OurPlayer::activeTable->mySeat)
        chatZone->updateTextinputEnableStatusAccordingToCurrentTable();
    tableZone->refreshAllKisiGostericiler();
}

void MasaEkraniS::playerWinAmountUpdated() { chatZone->updateTextinputEnableStatusAccordingToCurrentTable(); }

void MasaEkraniS::chatMesajiGeldi(int seat, const std::string& text, int code) {
    const bool isTyped = code == noCode;
    if (isTyped && !C::isTableChatEnabled) return;
    const std::string message = isTyped ? asWritten(text) : MasaChatAlaniS::getAutomatedMessageWithCode(code);
    const bool isEmoji = message.empty() && EmojiPanel::isValidEmojiId(code);
    if (message.empty() && !isEmoji) return;

    if (OurPlayer::activeTable && seat != OurPlayer::activeTable->mySeat) C::playChatSound();
    const std::string line = Lines::addNameToReceivedMessage(seat, message);
    if (isEmoji)
        chatZone->addEmoji(line, code);
    else
        say(line);
    tableZone->chatMesajiGeldi(seat, message, isEmoji ? code : TableZone::noEmoji);
}

void MasaEkraniS::settingsChanging(int chatMode, int endCode, int speed, int indicatorOption, bool teamPlay) {
    say(Lines::getSettingsChangingString(chatMode, endCode, speed, indicatorOption, teamPlay));
}
void MasaEkraniS::settingsChanged() {
    tableZone->settingsChanged();
    chatZone->updateTextinputEnableStatusAccordingToCurrentTable();
}

void MasaEkraniS::gameStartStatusInformationComing(int status) {
    say(Lines::gameStartStatusInformationComing(status));
}
void MasaEkraniS::gameStartStatusArrived() {
    tableZone->gameStartStatusArrived();
    chatZone->updateTextinputEnableStatusAccordingToCurrentTable();
    if (OurPlayer::IsGameStarted()) screens().makeWayForGame();
}

void MasaEkraniS::seatsWillBeShuffled() { tableZone->saveVisibleCalloutInformations(); }
void MasaEkraniS::seatsShuffled() { tableZone->seatsShuffled(); }

bool MasaEkraniS::arrived_packetCodeGameEndGeneralPoints(Body& body) {
    const bool won = tableZone->arrived_packetCodeGameEndGeneralPoints(body);
    if (tableZone->isGameFinished()) say(Lines::getTableGameIsEndingString());
    return won;
}

void MasaEkraniS::gameIsEndingAfter() {
    screens().removeQuestionsAboutGame();
    tableZone->gameIsEndingAfter();
    chatZone->updateTextinputEnableStatusAccordingToCurrentTable();
}

void MasaEkraniS::playerMissedCards(int seat, int missed) {
    constexpr int nothingMissed = -2;
    const auto table = OurPlayer::activeTable;
    if (missed == nothingMissed || !table) return;
    if (const int left = table->getBeingAFKlimitFromGameSpeed() - missed; left != 0)
        say(Lines::gameMissingPlayingACardString(left, seat));
}
