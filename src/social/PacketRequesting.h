#pragma once
#include <string>

class ArkadasData;

/** Asks the server to change a friendship or a block. The first two functions send at most one request in two
 * seconds for each record. They return whether they have sent it. */
class PacketRequesting {
public:
    enum BlockAction { unblock = 0, block = 1 };

    static bool sendPlayerBlockPacket(ArkadasData& record, BlockAction action);
    static bool sendAnswerToFriendshipRequest(bool accept, ArkadasData& record);
    static void sendFriendshipRequest(const std::string& account);
    /** Asks the server to end our friendship. Returns false if we aren't friends. */
    static bool sendFriendRemoval(const std::string& account);
};
