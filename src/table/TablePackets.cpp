// What goes on at our table in every game: chat, readiness, seats, pot.
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "model/OurPlayer.h"
#include "model/Player.h"
#include "model/Table.h"
#include "protocol/Fields.h"
#include "session/RatingPrompt.h"
#include "table/MasaEkraniS.h"
#include "texts/Storage.h"
#include "ui/screens/PanelSlots.h"

namespace {

/** Somebody at our table says something: a text of their own, or one of the prepared ones. */
void readChat(LogicClass::Body& body, bool isPrepared) {
    const int saloon = body.readInt(), id = body.readInt(), seat = body.readByte();
    const std::string text = isPrepared ? "" : fields::text(body);
    const int code = isPrepared ? body.readByte() : MasaEkraniS::noCode;
    const auto table = OurPlayer::ourTable(saloon, id);
    if (table && table->arrayPlayers[seat])
        LogicClass::mainClass->panels().tell(&MasaEkraniS::chatMesajiGeldi, seat, text, code);
}

}  // namespace

void LogicClass::packetID_16_Geldi(Body& body) { readChat(body, false); }
void LogicClass::arrived_packetCodeAutomatedChatMessage(Body& body) { readChat(body, true); }

void LogicClass::arrived_packetCodeChangePlayerIsTableChatEnabled(Body& body) {
    if (body.readByte() != 1) return;
    const int player = body.readInt();
    aPlayerChangedTableChatEnabled(player, body.readBoolean());
}

void LogicClass::aPlayerChangedTableChatEnabled(int playerIndex, bool enabled) {
    const auto table = OurPlayer::activeTable;
    const int seat = table ? table->SearchPlayerInTablePlayers(playerIndex) : -1;
    if (seat < 0) return;
    table->arrayPlayers[seat]->isTableChatEnabled = enabled;
    mainClass->panels().tell(&MasaEkraniS::playerChatEnabledChanged, seat);
}

void LogicClass::packetID_17_Geldi(Body& body) {
    body.readInt();  // the saloon and the table are always ours
    body.readInt();
    const int status = body.readByte();
    const auto table = OurPlayer::activeTable;
    if (!table) return;
    mainClass->panels().tell(&MasaEkraniS::gameStartStatusInformationComing, status);
    table->setGameStartStatus(status);
    mainClass->panels().tell(&MasaEkraniS::gameStartStatusArrived);
}

void LogicClass::arrived_packetCodeSeatsShuffled(Body& body) {
    const auto table = OurPlayer::activeTable;
    if (!table) return;
    struct Move {
        int player, seat;
    };
    // One entry for each player; the server doesn't count them.
    const auto moves = fields::list(table->getCurrentPlayerAmount(), [&] {
        return Move{body.readInt(), body.readByte()};
    });
    const int host = body.readByte();

    mainClass->panels().tell(&MasaEkraniS::seatsWillBeShuffled);
    Seats<LogicClass::PlayerRecord> players;
    for (const auto& [player, seat] : moves) {
        players.set(seat, table->arrayPlayers[table->SearchPlayerInTablePlayers(player)]);
        if (player == OurPlayer::us.playerIndex) table->mySeat = seat;
    }
    table->arrayPlayers = players;
    table->hostSeatID = host;
    mainClass->panels().tell(&MasaEkraniS::seatsShuffled);
}

void LogicClass::arrived_packetCodeTablePotAmount(Body& body) {
    const int pot = body.readInt();
    const auto table = OurPlayer::activeTable;
    if (!table) return;
    const int before = std::exchange(table->potAmount, pot);
    mainClass->panels().tell(&MasaEkraniS::potAmountChanged, before, pot);
}

void LogicClass::arrived_packetCodeGameAutoEveryoneReadyInSeconds(Body& body) {
    const bool isCounting = body.readBoolean();
    const double millis = body.readDouble();
    if (OurPlayer::activeTable)
        mainClass->panels().tell(&MasaEkraniS::arrived_packetCodeGameAutoEveryoneReadyInSeconds, isCounting,
                                 millis);
}

void LogicClass::arrived_packetCodeOkeyLongGameGroundDisabled(Body&) {
    mainClass->makeNotificationZoneVisible(Storage::getValue("GameLongGroundD"));
}

void LogicClass::packetID_63_Geldi(Body& body) {
    const int seat = body.readByte(), state = body.readByte();
    const auto player = OurPlayer::activeTable ? OurPlayer::activeTable->arrayPlayers[seat] : nullptr;
    if (!player) return;
    if (state == C::seatConnectionExisting) {
        // Also back from where a bot had taken over: the seat is not free after this game.
        player->waitingUserToReconnectToServer = player->disconnectedBotIsPlaying = false;
        if (const auto screen = mainClass->getMasaEkrani()) screen->zone()->refreshAllKisiGostericiler();
    }
    if (state != C::seatConnectionExitNotConfirmed) return;
    player->waitingUserToReconnectToServer = true;
    mainClass->panels().tell(&MasaEkraniS::playerExitStatusNotConfirmed, seat);
}

void LogicClass::packetID_21_Geldi(Body& body) {
    const auto table = OurPlayer::activeTable;
    const auto screen = mainClass->getMasaEkrani();
    if (!table || !screen) return;
    RatingPrompt::gameEnded(screen->arrived_packetCodeGameEndGeneralPoints(body));
    if (!screen->zone()->isGameFinished()) return;
    table->gameFinished();
    screen->gameIsEndingAfter();
}

void LogicClass::arrived_packetCodeGameCurrentStatus(Body& body) {
    if (const auto screen = mainClass->getMasaEkrani())
        screen->zone()->arrived_packetCodeGameCurrentStatus(body);
}
