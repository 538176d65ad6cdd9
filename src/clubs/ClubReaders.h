// Reads everything that the server sends about clubs. All of it arrives in one kind of packet, whose first
// byte selects one of the readers below. app/PacketTable.cpp calls arrived_packetCodeClub() for this packet.
#pragma once

class LogicClass;
class Player;
namespace engine {
class ByteBuffer;
}

void arrived_packetCodeClub(LogicClass& session, engine::ByteBuffer& body);

// Each reader first checks whether the packet contains any data. It reads all of the data before it changes
// anything, so that a damaged packet has no effect.

// These readers receive the data of one club, usually our own. They are defined in ClubPackets.cpp.
void clubInfoArrived(engine::ByteBuffer& body);
void clubMembersArrived(engine::ByteBuffer& body);
void clubChatArrived(engine::ByteBuffer& body);
void clubEntranceArrived(engine::ByteBuffer& body);
void ownApplicationsArrived(engine::ByteBuffer& body);
void applicationsToOurClubArrived(engine::ByteBuffer& body);
void clubMembersOnlineArrived(engine::ByteBuffer& body);
void buyPointStateArrived(engine::ByteBuffer& body);

// These readers receive lists and rankings of clubs and players. They are defined in ClubRankingPackets.cpp.
void clubListArrived(engine::ByteBuffer& body);
void clubLeaderboardArrived(engine::ByteBuffer& body);
void clubSeasonsArrived(engine::ByteBuffer& body);

/** Must be called when the server has sent a player's name and picture. Shows them in the chats and the
 * applications of clubs in which the player appears. */
void clubPersonIntroduced(const Player& details);
