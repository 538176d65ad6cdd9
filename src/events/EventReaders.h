// Reads the packets about competitions and rewards; app/PacketTable.cpp calls the right function for each
// packet. `body` begins after the packet's head. If a function throws, the rest of the packet is ignored and
// the error is reported.
#pragma once

class LogicClass;
namespace engine {
class ByteBuffer;
}

void packetID_67_Geldi(LogicClass& session, engine::ByteBuffer& body);  // level and experience
void arrived_packetCodeLeaderboard(LogicClass& session, engine::ByteBuffer& body);
void arrived_packetCodeDailyQuest(LogicClass& session, engine::ByteBuffer& body);
void arrived_packetCodeLeague(LogicClass& session, engine::ByteBuffer& body);
void arrived_packetCodeDailyTopEvent(LogicClass& session, engine::ByteBuffer& body);
void arrived_packetCodeTournament(LogicClass& session, engine::ByteBuffer& body);
void arrived_packetCodeChest(LogicClass& session, engine::ByteBuffer& body);
void arrived_packetCodeLevelProgressData(LogicClass& session, engine::ByteBuffer& body);
void arrived_packetCodeLoginRewardEvent(LogicClass& session, engine::ByteBuffer& body);
