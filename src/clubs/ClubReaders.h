// What the server says of clubs; app/PacketTable.cpp knows which packet is meant. All of it comes in one
// packet, whose first byte tells which part of the club's life it is about.
#pragma once

class LogicClass;
class Player;
namespace engine {
class ByteBuffer;
}

void arrived_packetCodeClub(LogicClass& session, engine::ByteBuffer& body);

// Each part says first whether anything follows. It is read whole before it changes anything.

// One club, mostly ours (ClubPackets.cpp)
void clubInfoArrived(engine::ByteBuffer& body);
void clubMembersArrived(engine::ByteBuffer& body);
void clubChatArrived(engine::ByteBuffer& body);
void clubEntranceArrived(engine::ByteBuffer& body);
void ownApplicationsArrived(engine::ByteBuffer& body);
void applicationsToOurClubArrived(engine::ByteBuffer& body);
void clubMembersOnlineArrived(engine::ByteBuffer& body);
void buyPointStateArrived(engine::ByteBuffer& body);

// Lists and rankings (ClubRankingPackets.cpp)
void clubListArrived(engine::ByteBuffer& body);
void clubLeaderboardArrived(engine::ByteBuffer& body);
void clubSeasonsArrived(engine::ByteBuffer& body);

/** Somebody's name and picture have come, whoever asked for them. */
void clubPersonIntroduced(const Player& details);
