// Whatever a broken or hostile server sends, the client lives on. Examples of all that the server can say,
// written from its own descriptions, and some recorded packets are changed at random and read by the real
// client, in the lobby and at a running table, while the player taps and drags here and there. MASA_SEED and
// MASA_ROUNDS try others, and more.
#include <gmock/gmock.h>

#include <random>

#include "app/PacketTable.h"
#include "server/links/Layout.h"
#include "session/RecordedPackets.h"
#include "support/Client.h"
#include "support/Setting.h"
#include "ui/dialogs/UyariMesajiEkraniS.h"
#include "ui/pieces/GenericTileS.h"

using server::Bytes;

namespace {

class Spoiler {
public:
    explicit Spoiler(unsigned seed) : random(seed) {}

    std::size_t below(std::size_t end) { return end == 0 ? 0 : random() % end; }

    Bytes spoil(Bytes body) {
        for (std::size_t changes = below(5); changes > 0; --changes) change(body);
        return body;
    }

private:
    void change(Bytes& body) {
        const std::size_t place = below(body.size() + 1);
        const auto at = body.begin() + static_cast<std::ptrdiff_t>(place);
        switch (below(5)) {
            case 0:
                body.resize(place);
                break;
            case 1:
                body.insert(at, below(40), unusual());
                break;
            case 2:  // a part twice, as when a list is longer than it says
            {
                const Bytes part(body.begin(), at);
                body.insert(body.end(), part.begin(), part.end());
                break;
            }
            default:
                if (place < body.size()) *at = unusual();
        }
    }
    /** Counts, seats and lengths go wrong at the ends of their ranges. */
    std::uint8_t unusual() {
        constexpr std::uint8_t ends[] = {0, 1, 4, 0x7F, 0x80, 0xFF};
        return below(3) == 0 ? static_cast<std::uint8_t>(random()) : ends[below(std::size(ends))];
    }

    std::mt19937 random;
};

server::Edition serversNameFor(Edition edition) {
    return *std::ranges::find(server::allEditions, nameOf(edition),
                              [](server::Edition each) { return server::nameOf(each); });
}

/** One of each form in which the server says something that this edition's client hears. */
std::vector<server::Message> examplesFor(Edition edition) {
    // We are player 7, in saloon 2, at table 5 of four seats.
    const server::Layout::Known known{{"player", 7}, {"saloon", 2}, {"table", 5},
                                      {"seats", 4},  {"taken", 1},  {"own", 0}};
    const auto heard = heardPackets();
    std::vector<server::Message> examples;
    for (const auto& row : server::serverPackets())
        if (std::ranges::count(heard, row.code))
            examples.emplace_back(row.code,
                                  server::Layout(row.layout).example(serversNameFor(edition), known));
    return examples;
}

}  // namespace

TEST(Packets, WhatWeHearIsDescribedByTheServer) {
    for (const int code : heardPackets())
        EXPECT_TRUE(
            std::ranges::any_of(server::serverPackets(), [&](const auto& row) { return row.code == code; }))
            << "packet " << code
            << " has no row in server/links/ServerPackets.def, so it is never tried broken";
}

class BrokenPackets : public testing::TestWithParam<Edition> {
protected:
    void hears(const RecordedPacket& packet) {
        client.hears({packet.kind.code, server::fromHex(packet.body)});
    }
    /** Among others, with the tiles on the rack where there is one. */
    void sitsAtARunningTable() {
        // Signed in, in a saloon with a neighbour, at its table, which starts and deals.
        for (const auto& kind :
             {tells::account, tells::saloonEntered, tells::playersOfSaloon, tells::playerEntered,
              tells::satDown, tells::seatTaken, tells::tableStatus, tells::tilesDealt, tells::dealBegins})
            hears(*std::ranges::find(recordedPackets, kind, &RecordedPacket::kind));
        ASSERT_TRUE(OurPlayer::IsGameStarted());
        ASSERT_GE(client.robot().all<GenericTileS>().size(), Start::isOkey ? 15u : 0u);
    }
    /** Taps somewhere, or drags what is there; now and then some time goes by. */
    void playsAround(Spoiler& chance) {
        engine::Robot& robot = client.robot();
        const auto somewhere = [&]() -> engine::Point {
            return {double(chance.below(std::size_t(robot.stage().ownWidth()))),
                    double(chance.below(std::size_t(robot.stage().ownHeight())))};
        };
        const engine::Point start = somewhere();
        robot.press(start);
        if (chance.below(2) == 0) robot.move(somewhere());
        robot.release(chance.below(2) == 0 ? start : somewhere());
        robot.advance(chance.below(20) == 0 ? 1 : 1.0 / 60);
    }

    Client client{GetParam()};
};

TEST_P(BrokenPackets, HurtNobody) {
    client.signsInAsGuest();
    const unsigned seed = setting("MASA_SEED", 1), rounds = setting("MASA_ROUNDS", 6'000);
    Spoiler spoiler(seed);
    auto packets = examplesFor(GetParam());
    for (const RecordedPacket& packet : recordedPackets)
        packets.emplace_back(packet.kind.code, server::fromHex(packet.body));
    for (unsigned round = 0; round < rounds; ++round) {
        if (round % 1'000 == 500) sitsAtARunningTable();
        const server::Message& packet = packets[spoiler.below(packets.size())];
        client.hears({packet.code, spoiler.spoil(packet.body)});
        if (round % 20 != 0) continue;
        playsAround(spoiler);
        for (auto* box : client.robot().all<UyariMesajiEkraniS>())  // the player has read them
            screens().removeWarningPanel(box);
    }
    // What it still does: read a whole packet, and show it.
    client.hears(server::Message{tells::warning}.text("still here").flag(false));
    client.waits(0.1);
    EXPECT_TRUE(client.reads("still here"));
    client.takeErrors();
}
INSTANTIATE_TEST_SUITE_P(, BrokenPackets,
                         testing::Values(Edition::pisti, Edition::okey, Edition::yuzbir, Edition::rummy,
                                         Edition::gin));
