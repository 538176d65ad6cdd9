// What the server says of this room; app/PacketTable.cpp knows which packet is meant. Each reader gets the
// body, positioned behind its head, and may throw: then the rest is dropped and reported.
#pragma once

class LogicClass;
namespace engine {
class ByteBuffer;
}

void packetID_16_Geldi(LogicClass& session, engine::ByteBuffer& body);  // chat text
void arrived_packetCodeAutomatedChatMessage(LogicClass& session, engine::ByteBuffer& body);
void arrived_packetCodeChangePlayerIsTableChatEnabled(LogicClass& session, engine::ByteBuffer& body);
void packetID_17_Geldi(LogicClass& session, engine::ByteBuffer& body);  // start status
void arrived_packetCodeSeatsShuffled(LogicClass& session, engine::ByteBuffer& body);
void arrived_packetCodeTablePotAmount(LogicClass& session, engine::ByteBuffer& body);
void arrived_packetCodeGameAutoEveryoneReadyInSeconds(LogicClass& session, engine::ByteBuffer& body);
void arrived_packetCodeOkeyLongGameGroundDisabled(LogicClass& session, engine::ByteBuffer& body);
void packetID_63_Geldi(LogicClass& session, engine::ByteBuffer& body);  // a seat's connection
void packetID_21_Geldi(LogicClass& session, engine::ByteBuffer& body);  // points at the end of a game
void arrived_packetCodeGameCurrentStatus(LogicClass& session, engine::ByteBuffer& body);
