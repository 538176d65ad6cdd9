// What the server says of this room; app/PacketTable.cpp knows which packet is meant. Each reader gets the
// body, positioned behind its head, and may throw: then the rest is dropped and reported.
#pragma once

class LogicClass;
namespace engine {
class ByteBuffer;
}

void packetID_65_Geldi(LogicClass& session, engine::ByteBuffer& body);  // quick-game search
void packetID_66_Geldi(LogicClass& session, engine::ByteBuffer& body);  // time left to the rewarded gold
void arrived_packetCodeHalfGame(LogicClass& session, engine::ByteBuffer& body);
void arrived_packetCodeOpeningNewGameDisabledServerRestartInMinutes(LogicClass& session,
                                                                    engine::ByteBuffer& body);
