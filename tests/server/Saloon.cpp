#include <gmock/gmock.h>

#include "server/OtherPlayer.h"
#include "server/Server.h"

namespace {

using namespace server;
using testing::ElementsAre;
using testing::IsEmpty;

Message newTable(int saloon, int stake, int needed, int seats) {
    return Message{80}
        .byte(1)
        .int32(saloon)
        .int32(stake)
        .byte(needed)
        .byte(-1)
        .byte(seats)
        .byte(0)
        .byte(0)
        .int16(20)
        .byte(1)
        .byte(0)
        .byte(0);
}

class SaloonTest : public testing::Test {
protected:
    SaloonTest() {
        server.world().house.allowed = 0;
        for (auto* player : {&ada, &bob}) {
            player->signIn();
            player->send(Message{30}.int32(1));
            player->await(25);
        }
        ada.await(21);
    }
    ~SaloonTest() override { EXPECT_THAT(server.protocolErrors(), IsEmpty()); }

    Server server{{}};
    OtherPlayer ada{server, "ada"};
    OtherPlayer bob{server, "bob"};
};

TEST_F(SaloonTest, TwoPlayersMeetAtATableAndLeaveIt) {
    ada.send(newTable(1, 1'000, 3, 4));
    const int table = ada.await(86).number("table");
    EXPECT_THAT(ada.await(88).numbers("player"), ElementsAre(ada.index()));
    EXPECT_EQ(bob.await(70).number("player"), ada.index());
    EXPECT_EQ(bob.await(64).number("table"), table);

    bob.send(Message{85}.int32(1).int32(table).byte(2));
    EXPECT_EQ(bob.await(86).number("seat"), 2);
    EXPECT_THAT(bob.await(88).numbers("player"), ElementsAre(ada.index(), bob.index()));
    EXPECT_EQ(ada.await(87).number("seat"), 2);

    ada.send(Message{89}.int32(1).int32(table).text("Merhaba"));
    EXPECT_EQ(bob.await(90).text("text"), "Merhaba");
    bob.send(Message{-31}.int32(1).int32(table).byte(3).int16(3));
    EXPECT_EQ(ada.await(-31).number("code"), 3);

    ada.send(Message{82}.int32(1).int32(table).byte(0));
    EXPECT_EQ(ada.await(83).number("reason"), 0);
    EXPECT_EQ(bob.await(84).number("host"), 2);
    bob.send(Message{82}.int32(1).int32(table).byte(0));
    bob.await(83);
    EXPECT_EQ(bob.await(64).number("seated"), 0) << "an empty table is announced once";

    ada.send(Message{32}.int32(1));
    ada.await(33);
    EXPECT_EQ(bob.await(22).number("player"), ada.index());
}

TEST_F(SaloonTest, WhatIsRefused) {
    ada.send(Message{30}.int32(1));
    EXPECT_EQ(ada.await(34).number("reason"), 3);
    ada.send(newTable(1, 50'000, 2, 2));
    EXPECT_EQ(ada.await(-35).number("gold"), 50'000);
    ada.send(newTable(1, 5'000, 2, 2));
    const int table = ada.await(86).number("table");

    server.player(bob.index()).gold = 4'000;
    bob.send(Message{85}.int32(1).int32(table).byte(1));
    EXPECT_TRUE(bob.await(-35).flag("sit"));
    bob.send(Message{32}.int32(1));
    bob.await(33);
    bob.send(Message{30}.int32(2));
    EXPECT_EQ(bob.await(34).number("reason"), 4);
}

TEST_F(SaloonTest, TheCountDownRunsWhileEnoughPlayersSit) {
    ada.send(newTable(1, 1'000, 2, 4));
    const int table = ada.await(86).number("table");
    bob.send(Message{85}.int32(1).int32(table).byte(1));
    EXPECT_EQ(ada.await(92).number("status"), 3);
    EXPECT_EQ(ada.await(-34).real("time"), 10'000);
    server.advance(4'000);
    bob.send(Message{82}.int32(1).int32(table).byte(0));
    EXPECT_FALSE(ada.await(-34).flag("on"));
    EXPECT_EQ(ada.await(92).number("status"), 0);
}

TEST_F(SaloonTest, HousePlayersKeepPeopleCompany) {
    server.world().house.allowed = 3;
    ada.send(newTable(1, 1'000, 4, 4));
    for (int guest = 1; guest <= 3; ++guest) {
        server.advance(2'000);
        EXPECT_EQ(ada.await(87).number("seat"), guest);
    }
    ada.await(-34);
}

TEST(HousePlayers, EverySaloonHasTablesThatLackOnePlayer) {
    for (const auto edition : allEditions) {
        Server server{{.edition = edition}};
        OtherPlayer ada{server, "ada"};
        ada.signIn();
        ada.send(Message{30}.int32(1));
        EXPECT_EQ(ada.await(20).number("count"), 9);
        const auto tables = ada.await(25);
        const int lacksOne = edition == Edition::gin ? 1 : 3;
        EXPECT_THAT(tables.numbers("seated"), ElementsAre(lacksOne, lacksOne));
    }
}

TEST(HousePlayers, TablesFillAndEmpty) {
    Server server{{}};
    server.world().house.startWandering();
    OtherPlayer ada{server, "ada"};
    ada.signIn();
    ada.send(Message{30}.int32(1));
    ada.await(25);
    std::set<int> sizes;
    for (int ping = 0; ping < 200; ++ping) {
        server.advance(5'000);
        ada.send(Message{0});
        for (const auto& frame : ada.arrived()) {
            if (frame.code == 64) sizes.insert(ada.read(frame).number("seated"));
        }
    }
    EXPECT_THAT(sizes, testing::IsSupersetOf({1, 2, 3}));
    EXPECT_FALSE(sizes.contains(4)) << "one seat always waits for a person";
}

}  // namespace
