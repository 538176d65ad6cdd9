#include <gmock/gmock.h>

#include "YuzbirPlayer.h"
#include "server/Server.h"

namespace {

using namespace server;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::SizeIs;

Server::Options forYuzbir(unsigned seed = 1) { return {.edition = Edition::yuzbir, .seed = seed}; }

TEST(Yuzbir, WholeGamesAmongPeopleAndBots) {
    int finished = 0;
    std::size_t opened = 0;
    for (const int people : {1, 2, 4}) {
        Server server{forYuzbir(static_cast<unsigned>(people))};
        server.world().house.pace = 0;
        std::vector<std::unique_ptr<YuzbirPlayer>> players;
        for (int seat = 0; seat < people; ++seat) {
            players.push_back(std::make_unique<YuzbirPlayer>(server, "device " + std::to_string(seat)));
            if (seat == 0) server.world().house.allowed = 0;
            seat == 0
                ? players[0]->sitsAtNewTable({.needed = 4, .seats = 4, .stake = 100, .team = people == 2})
                : players.back()->joins(*players[0], seat);
        }
        server.world().house.allowed = 3;
        server.world().house.keepCompany(*server.player(players[0]->index()).table);
        for (int step = 0; step < 40'000 && players[0]->results.size() < 20; ++step) {
            const bool isPlaying = players[0]->playing >= 0;
            server.advance(isPlaying ? 0 : 500);
            for (auto& player : players) {
                if (!isPlaying) player->send(Message{0});
                player->follow(true);
            }
        }
        ASSERT_THAT(players[0]->results, SizeIs(20)) << server.trace();
        ASSERT_THAT(server.protocolErrors(), IsEmpty()) << server.trace();
        for (const auto& result : players[0]->results) finished += result.number("type");
        opened += static_cast<std::size_t>(std::ranges::count(players[0]->codes, -6'901));
    }
    EXPECT_GT(finished, 10) << "players who never finish are no company";
    EXPECT_GT(opened, 60U);
}

}  // namespace
