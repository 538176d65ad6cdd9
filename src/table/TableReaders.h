// Readers for the packets about our table that every game has. app/PacketTable.cpp chooses the reader for
// each packet. The reader gets the packet's content after the header. If a reader throws, the rest of the
// packet is dropped and the error is reported.
#pragma once

class LogicClass;
namespace engine {
class ByteBuffer;
}

void packetID_16_Geldi(LogicClass& session, engine::ByteBuffer& body);  // a typed chat message
void arrived_packetCodeAutomatedChatMessage(LogicClass& session, engine::ByteBuffer& body);
void arrived_packetCodeChangePlayerIsTableChatEnabled(LogicClass& session, engine::ByteBuffer& body);
// Reads which players are ready for the next game, or that a game is running.
void packetID_17_Geldi(LogicClass& session, engine::ByteBuffer& body);
void arrived_packetCodeSeatsShuffled(LogicClass& session, engine::ByteBuffer& body);
void arrived_packetCodeTablePotAmount(LogicClass& session, engine::ByteBuffer& body);
void arrived_packetCodeGameAutoEveryoneReadyInSeconds(LogicClass& session, engine::ByteBuffer& body);
void arrived_packetCodeOkeyLongGameGroundDisabled(LogicClass& session, engine::ByteBuffer& body);
void packetID_63_Geldi(LogicClass& session, engine::ByteBuffer& body);  // a player's connection
void packetID_21_Geldi(LogicClass& session, engine::ByteBuffer& body);  // the points at the end of a game
void arrived_packetCodeGameCurrentStatus(LogicClass& session, engine::ByteBuffer& body);
