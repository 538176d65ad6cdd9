#pragma once
#include <gmock/gmock.h>

#include "events/EventReaders.h"
#include "facades/C.h"
#include "model/OurPlayer.h"
#include "model/Table.h"
#include "server/links/Message.h"
#include "support/PacketNames.h"
#include "tests/ui/Screens.h"

/** Our screens, packets as the server writes them, and what we send. */
class RewardScreens : public Screens {
public:
    using Reader = void (*)(LogicClass&, LogicClass::Body&);
    using Screens::Screens;

    /** Reads a packet, or only its first bytes. */
    void hears(Reader reader, const server::Message& message, std::size_t length = std::string::npos) {
        LogicClass::Body body;
        body.writeBytes(std::span(message.body).first(std::min(length, message.body.size())));
        reader(session, body);
    }
    /** The bodies of what we have sent since the last look, as "1 3". */
    std::vector<std::string> sent() {
        std::vector<std::string> bodies;
        for (const Packet& packet : std::exchange(session.sent, {})) {
            std::string text;
            for (const int byte : packet.body()) text += (text.empty() ? "" : " ") + std::to_string(byte);
            bodies.push_back(text);
        }
        return bodies;
    }
    /** A table with somebody on each of the first seats. */
    void sitsAtTable(int seats, int players) {
        const auto table = OurPlayer::activeTable = std::make_shared<Table>();
        table->playerAmount = seats;
        table->fillSeatsWithEmptiness();
        for (int seat = 0; seat < players; ++seat) table->addPlayerToSeat(seat, std::make_shared<Player>());
    }
    ~RewardScreens() { OurPlayer::activeTable = nullptr; }
};
