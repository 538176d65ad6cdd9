#pragma once
#include "facades/Edition.h"
#include "support/PacketNames.h"

/** A packet with realistic cards, tiles and numbers. Such a packet can't be made from the server's
 * descriptions alone. Together, the packets are enough to sign in, sit down and play. In all of them we
 * are player 7, in saloon 2, at table 5, and player 8 has the next seat. */
struct RecordedPacket {
    Edition edition;
    server::PacketKind kind;
    const char* body;
};

inline constexpr RecordedPacket recordedPackets[] = {
    {Edition::okey, tells::options,
     "000B636C69656E7444634872630003626F6F01000C636C69656E744B6154696D650003696E740000000A0003"
     "454E44"},
    {Edition::okey, tells::account,
     "0000000740C38800000000000000000000000000000000000000000000000000000000000000004278BCFE56"
     "8000000000000000000000000000000003416461000770303030303037000000000000030000000000000000"
     "00000000000001001400140101"},
    {Edition::okey, tells::saloons,
     "000100000001000000000000006400000008000753616C6F6E2031000853616C6F6F6E203100000000000900"
     "010000000B0000138800000064000000010006C387616E616B0003506F74"},
    {Edition::okey, tells::saloonEntered,
     "0000000200001388000753616C6F6E203200000853616C6F6F6E203200000027100A"},
    {Edition::okey, tells::playersOfSaloon,
     "00000002000000010000000700077030303030303700034164610000000000000000000000000003000040C3"
     "880000000000000101"},
    {Edition::okey, tells::table, "0000000200000005000400141401010100000000070000000000000003E80200000000"},
    {Edition::okey, tells::tableDetails,
     "0000000200000005000400141401010100034164610000000007000770303030303037000341646140C38800"
     "00000000000000000000000000000300000000000000000101000003E8FFFFFFFF000000000000"},
    {Edition::okey, tells::satDown, "00000002000000050400"},
    {Edition::okey, tells::playerEntered,
     "000000020000000800027838000343616E00000000000000000003000002000040B3880000000000000101"},
    {Edition::okey, tells::tablesOfSaloon,
     "000000020000000100000005000400141401010100000000080000000000000003E80200000000"},
    {Edition::okey, tells::seatTaken,
     "0000000200000005010000000800027838000343616E00000000000000000003000002000000010140B3880000000000"},
    {Edition::okey, tells::seatLeft, "0000000200000005010002"},
    {Edition::okey, tells::tableLeft, "000000020000000500"},
    {Edition::okey, tells::playerLeft, "0000000200000008"},
    {Edition::okey, tells::playerAtTable, "000000020000000801"},
    {Edition::okey, tells::playerChanged,
     "000000020000000800000000000000040002000343616E000240B7700000000000"},
    {Edition::okey, tells::abilities,
     "0000000800027838000000000000000000000000000000000000000000000000000000"},
    {Edition::okey, tells::statistics,
     "0000000800000004000000010000000040B388000000000040B77000000000000000000000000000401C0000000000000003000"
     "44B6C616E00000000000000000000000000"},
    {Edition::okey, tells::seatsShuffled, "0000000800000000070100"},
    {Edition::okey, tells::rulesChanged, "0000000501141400"},
    {Edition::okey, tells::blockedPlayers, "0001401000000000000000027839"},
    {Edition::okey, tells::player, "0002783900034563650100000000000000030000"},
    {Edition::okey, tells::richest, "01000100027839000345636540C194000000000000030000"},
    {Edition::okey, tells::level, "000002000A0014"},
    {Edition::okey, tells::quickGameStarts, "0105"},
    {Edition::okey, tells::linkState, "0100"},
    {Edition::okey, tells::tableStatus, "000000020000000510"},
    {Edition::okey, tells::countDown, "0140C3880000000000"},
    {Edition::okey, tells::tilesDealt,
     "450F21002C012D025303540455053906490759082909460A460B3B0C3C0D320E0014"},
    {Edition::okey, tells::gameResult,
     "010032000021002D022C015303540455053906460A3B0C3C0D490729095908460B00000000000007D0000000"
     "00000000000000000000000000"},
    {Edition::okey, tells::tileTaken, "0002583C"},
    {Edition::okey, tells::tileTaken, "0002"},
    {Edition::okey, tells::tileDiscarded, "00583C000114"},
    {Edition::okey, tells::friends, "000140080000000000000007703030303030390007703030303030370001"},
    {Edition::okey, tells::quests, "00000005010000000000414B774000000000"},
    {Edition::okey, tells::chestWaits, "000140EFBD0000000000"},
    {Edition::okey, tells::warning, "000E4B756CC3BC70204B6162756C3A4100"},
    {Edition::okey, tells::sounds, "010101010000"},
    {Edition::okey, tells::socialAccountLinked, "080100023737"},
    {Edition::okey, tells::saloonCounts, "0001000000010000000800000000000900010000000B00000001"},
    {Edition::okey, tells::saloonLeft, "00000002"},
    {Edition::okey, tells::saloonRefused, "04"},
    {Edition::okey, tells::opensTooOften, ""},
    {Edition::okey, tells::entersTooOften, ""},
    {Edition::okey, tells::tableRefused, "FE"},
    {Edition::okey, tells::sitsTooOften, ""},
    {Edition::okey, tells::tableName, "000000050003416461"},
    {Edition::okey, tells::invitation, "0000000200000005"},
    {Edition::okey, tells::stakeTooHigh, "01000003E8"},
    {Edition::okey, tells::tooFewPoints, "000003E8"},
    {Edition::okey, tells::halfGameOffer, "4278BCFE5680000000000003"},
    {Edition::okey, tells::restartComes, "00000005"},
    {Edition::okey, tells::ratingReward, "000009C4"},
    {Edition::okey, tells::freeGold, "0040AF400000000000"},
    {Edition::okey, tells::lineAtTable, "00000002000000050100026869"},
    {Edition::okey, tells::preparedLine, "0000000200000005013C"},
    {Edition::okey, tells::tableChatAllowed, "010000000801"},
    {Edition::okey, tells::pot, "00000064"},
    {Edition::okey, tells::kicksTooOften, ""},
    {Edition::okey, tells::indicatorShown, "0100000064"},
    {Edition::okey, tells::playsForPairs, "01"},
    {Edition::okey, tells::onlyPile, ""},
    {Edition::okey, tells::gameState, "0105010C000000000000464503210045012C0201213C000001223D020100020100"},
    {Edition::okey, tells::privateLine, "0007703030303030370007703030303030380002686901"},
    {Edition::okey, tells::friendOnline, "00077030303030303801"},
    {Edition::okey, tells::friendshipChanged, "10000770303030303038"},
    {Edition::okey, tells::blockChanged, "000278380102"},
    {Edition::okey, tells::accountDeleted, "000764656C65746564"},
    {Edition::okey, tells::banned, "0003626164"},
    {Edition::okey, tells::releaseTooOld, ""},
    {Edition::okey, tells::linkEnds, ""},
    {Edition::pisti, tells::dealBegins, "15458B221D00"},
    {Edition::pisti, tells::cardsDealtAgain, "458B221D00"},
    {Edition::pisti, tells::closedCards, "458B22"},
    {Edition::pisti, tells::cardPlayed, "004500FE0000000500000000010A00"},
    {Edition::pisti, tells::gameResult, "0068005700"},
    {Edition::yuzbir, tells::meldLaid, "00000000010000051459155A165B175C185D0000"},
    {Edition::yuzbir, tells::handOpened, "01000001000067"},
    {Edition::yuzbir, tells::tileAdded, "06000002"},
    {Edition::yuzbir, tells::tileAdded, "060000025819000000FF"},
    {Edition::yuzbir, tells::gameResult,
     "00002300CA003C00CA574C324C00000BB800000000000003E80000000000000000"},
    {Edition::yuzbir, tells::membership, "0401401C000000000000408F400000000000"},
    {Edition::yuzbir, tells::clubChat,
     "0301401C000000000000000140B38800000000003FF0000000000000000770303030303039000368657940AF"
     "400000000000"},
    {Edition::rummy, tells::cardsDealt, "071504160517064D262C18852B892F492219001E"},
    {Edition::rummy, tells::cardsLaid, "00050000120000000000000012000000000000030415051606170000"},
    {Edition::rummy, tells::cardDiscarded, "03044D260100011E"},
    {Edition::rummy, tells::gameResult, "0000002DFFF40001002D00000003000F00022D850000"},
    {Edition::gin, tells::gameResult,
     "0001000002041112131403274787034223818D010328488807152D8C44228619011500010000060000002901"
     "00000000230000"},
    {Edition::gin, tells::gameState,
     "010200140A010000000000000000000A0A0000001F0A11001201130227134720872D892F461F16052D190124"
     "1000"},
};
