// What the server says of this room; app/PacketTable.cpp knows which packet is meant. Each reader gets the
// body, positioned behind its head, and may throw: then the rest is dropped and reported.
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
