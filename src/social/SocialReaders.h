// These functions read the server's packets about friends, private chats and players. app/PacketTable.cpp
// assigns each packet to its function. A function gets the body of the packet without the head. If the
// function throws, the rest of the packet is ignored and the error is reported.
#pragma once

class LogicClass;
namespace engine {
class ByteBuffer;
}

void packetID_51_Geldi(LogicClass& session, engine::ByteBuffer& body);  // our friends and friend requests
void packetID_55_Geldi(LogicClass& session, engine::ByteBuffer& body);  // the players that we have blocked
void packetID_52_Geldi(LogicClass& session, engine::ByteBuffer& body);  // a friend is online or offline
void packetID_54_Geldi(LogicClass& session, engine::ByteBuffer& body);  // the result of blocking a player
void packetID_53_Geldi(LogicClass& session, engine::ByteBuffer& body);  // the result of a friend request
void packetID_48_Geldi(LogicClass& session, engine::ByteBuffer& body);  // a private message
void packetID_49_Geldi(LogicClass& session, engine::ByteBuffer& body);  // a player's name and picture
void packetID_23_Geldi(LogicClass& session, engine::ByteBuffer& body);  // a player's gold, wins and name
void packetID_25_Geldi(LogicClass& session, engine::ByteBuffer& body);  // a player's statistics
void packetID_57_Geldi(LogicClass& session, engine::ByteBuffer& body);  // a player's abilities
