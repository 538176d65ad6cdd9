// Functions that read the packets for the lobby. app/PacketTable.cpp assigns a packet code to each of them. A
// reader gets the body of the packet, positioned behind the header. If a reader throws an exception, the rest
// of the packet is ignored and the error is reported.
#pragma once

class LogicClass;
namespace engine {
class ByteBuffer;
}

void packetID_65_Geldi(LogicClass& session, engine::ByteBuffer& body);  // the state of quick-game searches
void packetID_66_Geldi(LogicClass& session, engine::ByteBuffer& body);  // the time until the next free gold
void arrived_packetCodeHalfGame(LogicClass& session, engine::ByteBuffer& body);
void arrived_packetCodeOpeningNewGameDisabledServerRestartInMinutes(LogicClass& session,
                                                                    engine::ByteBuffer& body);
