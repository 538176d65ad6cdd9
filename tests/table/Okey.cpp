// The table of Okey as its player finds it.
#include <gmock/gmock.h>

#include "table/OkeyTable.h"

using server::Message;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

// Indicator red 5, then a hand of 15 that is finished by dropping the yellow 2.
const std::vector<int> winningDeal{0x45, 0x21, 0x2C, 0x2D, 0x53, 0x54, 0x55, 0x39,
                                   0x49, 0x59, 0x29, 0x46, 0x46, 0x3B, 0x3C, 0x32};

}  // namespace

TEST(Okey, AWinningDealIsFinishedOnTheIndicator) {
    OkeyTable client;
    client.playsWithHousePlayers(4, winningDeal);
    client.waits(1);
    client.robot().savePicture("/tmp/okey-deal.png");
    EXPECT_EQ(client.whatIsWrongWithTheRack(), "");
    ASSERT_THAT(client.rack(), SizeIs(15));
    client.drags(client.tileWithSet(14), OkeyTable::middleOf(client.indicator()));
    client.waits(1);
    client.robot().savePicture("/tmp/okey-end.png");
    EXPECT_FALSE(client.table().turnActive);
}
