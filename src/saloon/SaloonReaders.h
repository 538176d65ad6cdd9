// Functions that read the packets for the saloon. app/PacketTable.cpp assigns a packet code to each of them.
// A reader gets the body of the packet, positioned behind the header. If a reader throws an exception, the
// rest of the packet is ignored and the error is reported.
#pragma once

class LogicClass;
namespace engine {
class ByteBuffer;
}

void packetID_24_Geldi(LogicClass& session, engine::ByteBuffer& body);  // we can't enter a saloon
void packetID_34_Geldi(LogicClass& session, engine::ByteBuffer& body);  // we can't join a table
void packetID_31_Geldi(LogicClass& session, engine::ByteBuffer& body);  // we have kicked players too often
void packetID_32_Geldi(LogicClass& session, engine::ByteBuffer& body);  // we have opened tables too often
void packetID_33_Geldi(LogicClass& session, engine::ByteBuffer& body);  // we have entered saloons too often
void packetID_38_Geldi(LogicClass& session, engine::ByteBuffer& body);  // we have joined tables too often
void arrived_packetCodeNotEnoughGoldCannotSitOrOpen(LogicClass& session, engine::ByteBuffer& body);
void arrived_packetCodeYouCannotEnterATableLowGold(LogicClass& session, engine::ByteBuffer& body);
void packetID_6_Geldi(LogicClass& session, engine::ByteBuffer& body);   // we have entered a saloon
void packetID_3_Geldi(LogicClass& session, engine::ByteBuffer& body);   // all players of a saloon
void packetID_4_Geldi(LogicClass& session, engine::ByteBuffer& body);   // a player has entered our saloon
void packetID_5_Geldi(LogicClass& session, engine::ByteBuffer& body);   // a player has left our saloon
void packetID_27_Geldi(LogicClass& session, engine::ByteBuffer& body);  // whether a player is in a game
void packetID_8_Geldi(LogicClass& session, engine::ByteBuffer& body);   // we have left the saloon
void packetID_12_Geldi(LogicClass& session, engine::ByteBuffer& body);  // we have sat down at a table
void packetID_13_Geldi(LogicClass& session, engine::ByteBuffer& body);  // a player has joined our table
void packetID_14_Geldi(LogicClass& session, engine::ByteBuffer& body);  // details of our table
void packetID_15_Geldi(LogicClass& session, engine::ByteBuffer& body);  // a player has left our table
void packetID_9_Geldi(LogicClass& session, engine::ByteBuffer& body);   // we have left our table
void packetID_10_Geldi(LogicClass& session, engine::ByteBuffer& body);  // a new or changed table
void packetID_11_Geldi(LogicClass& session, engine::ByteBuffer& body);  // all tables of a saloon
void packetID_22_Geldi(LogicClass& session, engine::ByteBuffer& body);  // a table's name
void packetID_41_Geldi(LogicClass& session, engine::ByteBuffer& body);  // a table's new settings
void packetID_47_Geldi(LogicClass& session, engine::ByteBuffer& body);  // an invitation to a table
