#pragma once
#include "facades/LogicClass.h"
#include "facades/Start.h"
#include "protocol/Packet.h"

/** A session without a connection. It records the packets instead of sending them to the server. */
class RecordedSession : public LogicClass {
public:
    RecordedSession() : LogicClass(nullptr) { Start::logicClass = this; }
    ~RecordedSession() override { Start::logicClass = nullptr; }

    void sendPacketToHost(const Packet& packet) override { sent.push_back(packet); }

    /** The codes of the packets that were recorded since the last call. */
    std::vector<int> takeCodes() {
        std::vector<int> codes;
        for (const Packet& packet : std::exchange(sent, {})) codes.push_back(packet.packetID);
        return codes;
    }

    std::vector<Packet> sent;
};
