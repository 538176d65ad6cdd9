#pragma once
#include <memory>

class Packet;

/** A packet on its way: the connection keeps it until the server has acknowledged its index. */
struct PacketUserIndexed {
    PacketUserIndexed(int index, std::shared_ptr<const Packet> packet)
        : hrcPacketIndex(index), packet(std::move(packet)) {}

    /** 1, 2, 3 … in the order of sending; -1 for the handshake after a reconnect. */
    int hrcPacketIndex;
    /** The newest index from the server when the frame is written; set anew at every sending. */
    int hrcLastReceivedPacketIndex = 0;
    std::shared_ptr<const Packet> packet;
};
