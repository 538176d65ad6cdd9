// Reads the packets about our table that every game has: chat, the start of games, seats, the pot and points.
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "model/OurPlayer.h"
#include "model/Player.h"
#include "model/Table.h"
#include "protocol/Fields.h"
#include "session/RatingPrompt.h"
#include "table/MasaEkraniS.h"
#include "table/TableReaders.h"
#include "texts/Storage.h"
#include "ui/screens/PanelSlots.h"

namespace {

/** Reads a chat message of a player at our table.
 * For a prepared message the server sends a code instead of a text. */
void readChat(LogicClass::Body& body, bool isPrepared) {
    const int saloon = body.readInt(), id = body.readInt(), seat = body.readByte();
    const std::string text = isPrepared ? "" : fields::text(body);
    const int code = isPrepared ? body.readByte() : MasaEkraniS::noCode;
    const auto table = OurPlayer::ourTable(saloon, id);
    if (table && table->arrayPlayers[seat])
        screens().panels().tell(&MasaEkraniS::chatMesajiGeldi, seat, text, code);
}

}  // namespace

void packetID_16_Geldi(LogicClass&, LogicClass::Body& body) { readChat(body, false); }
void arrived_packetCodeAutomatedChatMessage(LogicClass&, LogicClass::Body& body) { readChat(body, true); }

void arrived_packetCodeChangePlayerIsTableChatEnabled(LogicClass& session, LogicClass::Body& body) {
    if (body.readByte() != 1) return;
    const int player = body.readInt();
    session.aPlayerChangedTableChatEnabled(player, body.readBoolean());
}

void LogicClass::aPlayerChangedTableChatEnabled(int playerIndex, bool enabled) {
    const auto table = OurPlayer::activeTable;
    const int seat = table ? table->SearchPlayerInTablePlayers(playerIndex) : -1;
    if (seat < 0) return;
    table->arrayPlayers[seat]->isTableChatEnabled = enabled;
    mainClass->panels().tell(&MasaEkraniS::playerChatEnabledChanged, seat);
}

void packetID_17_Geldi(LogicClass&, LogicClass::Body& body) {
    body.readInt();  // skips the saloon's number, because the packet is always about our saloon
    body.readInt();  // skips the table's number, because the packet is always about our table
    const int status = body.readByte();
    const auto table = OurPlayer::activeTable;
    if (!table) return;
    screens().panels().tell(&MasaEkraniS::gameStartStatusInformationComing, status);
    table->setGameStartStatus(status);
    screens().panels().tell(&MasaEkraniS::gameStartStatusArrived);
}

void arrived_packetCodeSeatsShuffled(LogicClass&, LogicClass::Body& body) {
    const auto table = OurPlayer::activeTable;
    if (!table) return;
    struct Move {
        int player, seat;
    };
    // The packet has one entry for each player at the table, but doesn't contain the number of entries.
    const auto moves = fields::list(table->getCurrentPlayerAmount(), [&] {
        return Move{body.readInt(), body.readByte()};
    });
    const int host = body.readByte();

    screens().panels().tell(&MasaEkraniS::seatsWillBeShuffled);
    Seats<LogicClass::PlayerRecord> players;
    for (const auto& [player, seat] : moves) {
        players.set(seat, table->arrayPlayers[table->SearchPlayerInTablePlayers(player)]);
        if (player == OurPlayer::us.playerIndex) table->mySeat = seat;
    }
    table->arrayPlayers = players;
    table->hostSeatID = host;
    screens().panels().tell(&MasaEkraniS::seatsShuffled);
}

void arrived_packetCodeTablePotAmount(LogicClass&, LogicClass::Body& body) {
    const int pot = body.readInt();
    const auto table = OurPlayer::activeTable;
    if (!table) return;
    const int before = std::exchange(table->potAmount, pot);
    screens().panels().tell(&MasaEkraniS::potAmountChanged, before, pot);
}

void arrived_packetCodeGameAutoEveryoneReadyInSeconds(LogicClass&, LogicClass::Body& body) {
    const bool isCounting = body.readBoolean();
    const double millis = body.readDouble();
    if (OurPlayer::activeTable)
        screens().panels().tell(&MasaEkraniS::arrived_packetCodeGameAutoEveryoneReadyInSeconds, isCounting,
                                millis);
}

void arrived_packetCodeOkeyLongGameGroundDisabled(LogicClass&, LogicClass::Body&) {
    screens().makeNotificationZoneVisible(Storage::getValue("GameLongGroundD"));
}

void packetID_63_Geldi(LogicClass&, LogicClass::Body& body) {
    const int seat = body.readByte(), state = body.readByte();
    const auto player = OurPlayer::activeTable ? OurPlayer::activeTable->arrayPlayers[seat] : nullptr;
    if (!player) return;
    if (state == C::seatConnectionExisting) {
        // The player is back, even if a computer player had taken over the seat. Without this change the seat
        // would be emptied after the game.
        player->waitingUserToReconnectToServer = player->disconnectedBotIsPlaying = false;
        if (const auto screen = screens().getMasaEkrani()) screen->zone()->refreshAllKisiGostericiler();
    }
    if (state != C::seatConnectionExitNotConfirmed) return;
    player->waitingUserToReconnectToServer = true;
    screens().panels().tell(&MasaEkraniS::playerExitStatusNotConfirmed, seat);
}

void packetID_21_Geldi(LogicClass&, LogicClass::Body& body) {
    const auto table = OurPlayer::activeTable;
    const auto screen = screens().getMasaEkrani();
    if (!table || !screen) return;
    RatingPrompt::gameEnded(screen->arrived_packetCodeGameEndGeneralPoints(body));
    if (!screen->zone()->isGameFinished()) return;
    table->gameFinished();
    screen->gameIsEndingAfter();
}

void arrived_packetCodeGameCurrentStatus(LogicClass&, LogicClass::Body& body) {
    if (const auto screen = screens().getMasaEkrani())
        screen->zone()->arrived_packetCodeGameCurrentStatus(body);
}
