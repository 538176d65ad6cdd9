// What the server says of this room; app/PacketTable.cpp knows which packet is meant. Each reader gets the
// body, positioned behind its head, and may throw: then the rest is dropped and reported.
#pragma once

class LogicClass;
namespace engine {
class ByteBuffer;
}

void packetID_51_Geldi(LogicClass& session, engine::ByteBuffer& body);  // friends
void packetID_55_Geldi(LogicClass& session, engine::ByteBuffer& body);  // blocked players
void packetID_52_Geldi(LogicClass& session, engine::ByteBuffer& body);  // a friend came or went
void packetID_54_Geldi(LogicClass& session, engine::ByteBuffer& body);  // blocked or unblocked
void packetID_53_Geldi(LogicClass& session, engine::ByteBuffer& body);  // friendship error
void packetID_48_Geldi(LogicClass& session, engine::ByteBuffer& body);  // private message
void packetID_49_Geldi(LogicClass& session, engine::ByteBuffer& body);  // a player's name and picture
void packetID_23_Geldi(LogicClass& session, engine::ByteBuffer& body);  // a player's gold
void packetID_25_Geldi(LogicClass& session, engine::ByteBuffer& body);  // a player's statistics
void packetID_57_Geldi(LogicClass& session, engine::ByteBuffer& body);  // a player's abilities
