// What the server says of this room; app/PacketTable.cpp knows which packet is meant. Each reader gets the
// body, positioned behind its head, and may throw: then the rest is dropped and reported.
#pragma once

class LogicClass;
namespace engine {
class ByteBuffer;
}

void packetID_24_Geldi(LogicClass& session, engine::ByteBuffer& body);  // saloon entry refused
void packetID_34_Geldi(LogicClass& session, engine::ByteBuffer& body);  // kicked from that table, or blocked
void packetID_31_Geldi(LogicClass& session, engine::ByteBuffer& body);  // too many kicks
void packetID_32_Geldi(LogicClass& session, engine::ByteBuffer& body);  // too many tables opened
void packetID_33_Geldi(LogicClass& session, engine::ByteBuffer& body);  // too many saloons entered
void packetID_38_Geldi(LogicClass& session, engine::ByteBuffer& body);  // too many tables joined
void arrived_packetCodeNotEnoughGoldCannotSitOrOpen(LogicClass& session, engine::ByteBuffer& body);
void arrived_packetCodeYouCannotEnterATableLowGold(LogicClass& session, engine::ByteBuffer& body);
void packetID_6_Geldi(LogicClass& session, engine::ByteBuffer& body);   // we may enter
void packetID_3_Geldi(LogicClass& session, engine::ByteBuffer& body);   // players of a saloon
void packetID_4_Geldi(LogicClass& session, engine::ByteBuffer& body);   // a player came
void packetID_5_Geldi(LogicClass& session, engine::ByteBuffer& body);   // a player left
void packetID_27_Geldi(LogicClass& session, engine::ByteBuffer& body);  // a player's status
void packetID_8_Geldi(LogicClass& session, engine::ByteBuffer& body);   // we left
void packetID_12_Geldi(LogicClass& session, engine::ByteBuffer& body);  // we sat down
void packetID_13_Geldi(LogicClass& session, engine::ByteBuffer& body);  // another sat down at our table
void packetID_14_Geldi(LogicClass& session, engine::ByteBuffer& body);  // details of our table
void packetID_15_Geldi(LogicClass& session, engine::ByteBuffer& body);  // a player left our table
void packetID_9_Geldi(LogicClass& session, engine::ByteBuffer& body);   // we left our table
void packetID_10_Geldi(LogicClass& session, engine::ByteBuffer& body);  // one table
void packetID_11_Geldi(LogicClass& session, engine::ByteBuffer& body);  // tables of a saloon
void packetID_22_Geldi(LogicClass& session, engine::ByteBuffer& body);  // a table's name
void packetID_41_Geldi(LogicClass& session, engine::ByteBuffer& body);  // a table's new settings
void packetID_47_Geldi(LogicClass& session, engine::ByteBuffer& body);  // an invitation to a table
