#pragma once
#include <string>

class ArkadasData;

/** Asks the server to change a friendship or a block. The first two pass one request in two seconds for each
 * record, and tell whether they did. */
class PacketRequesting {
public:
    enum BlockAction { unblock = 0, block = 1 };

    static bool sendPlayerBlockPacket(ArkadasData& record, BlockAction action);
    static bool sendAnswerToFriendshipRequest(bool accept, ArkadasData& record);
    static void sendFriendshipRequest(const std::string& account);
    /** Ends our friendship; false when we aren't friends. */
    static bool sendFriendRemoval(const std::string& account);
};
