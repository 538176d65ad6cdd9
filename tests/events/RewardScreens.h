#pragma once
#include <gmock/gmock.h>

#include "events/EventReaders.h"
#include "facades/C.h"
#include "model/OurPlayer.h"
#include "model/Table.h"
#include "server/links/Message.h"
#include "support/PacketNames.h"
#include "tests/ui/Screens.h"

/**
 * The screens for tests of rewards. They can receive packets of the server, and record what the client sends.
 */
class RewardScreens : public Screens {
public:
    using Reader = void (*)(LogicClass&, LogicClass::Body&);
    using Screens::Screens;

    /** Gives `reader` a packet of the server, or only its first `length` bytes. */
    void hears(Reader reader, const server::Message& message, std::size_t length = std::string::npos) {
        LogicClass::Body body;
        body.writeBytes(std::span(message.body).first(std::min(length, message.body.size())));
        reader(session, body);
    }
    /** The bodies of the packets that were sent since the last call. Each is a text such as "1 3". */
    std::vector<std::string> sent() {
        std::vector<std::string> bodies;
        for (const Packet& packet : std::exchange(session.sent, {})) {
            std::string text;
            for (const int byte : packet.body()) text += (text.empty() ? "" : " ") + std::to_string(byte);
            bodies.push_back(text);
        }
        return bodies;
    }
    /** We are at a table with `seats` seats. The first `players` of them are taken. */
    void sitsAtTable(int seats, int players) {
        const auto table = OurPlayer::activeTable = std::make_shared<Table>();
        table->playerAmount = seats;
        table->fillSeatsWithEmptiness();
        for (int seat = 0; seat < players; ++seat) table->addPlayerToSeat(seat, std::make_shared<Player>());
    }
    ~RewardScreens() { OurPlayer::activeTable = nullptr; }
};
