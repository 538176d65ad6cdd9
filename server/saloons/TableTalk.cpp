#include "server/saloons/TableTalk.h"

#include <algorithm>

#include "server/World.h"

namespace server {

namespace {

constexpr std::size_t longestLine = 100;

enum ChatMode { off = 0, on = 1, untilGameStarts = 2 };

bool isAt(const Player& player, const Fields& line) {
    return player.table && player.table->id == line.number("table");
}

Message from(const PacketKind& kind, const Player& player) {
    const auto& table = *player.table;
    return Message{kind}.int32(table.saloon.id).int32(table.id).byte(table.seatOf(player));
}

/** Sends a chat line to everybody at the table, except to players who have blocked the speaker. */
void say(const World& world, const Player& speaker, const Message& words) {
    for (const auto& seat : speaker.table->seats) {
        const bool isThere = seat.player && !seat.botPlays;
        if (isThere && !world.blocks.has(*seat.player, speaker)) seat.player->tell(words);
    }
}

bool isPrepared(int code) { return (code >= 0 && code <= 8) || (code >= 60 && code <= 87); }

}  // namespace

TableTalk::TableTalk(World& world) {
    world.requests.serve(asks::sayAtTable, [&world](Player& player, const Fields& line) {
        const auto text = line.line("text");
        if (text.empty() || charactersIn(text) > longestLine) throw BadPacket("is no line that can be typed");
        if (!isAt(player, line) || player.wins < world.settings.number("cW", 0)) return;
        const auto& table = *player.table;
        const bool isOpen = table.rules.chat == on || (table.rules.chat == untilGameStarts && !table.game);
        if (isOpen) say(world, player, from(tells::lineAtTable, player).text(text));
    });
    world.requests.serve(asks::sayPreparedLine, [&world](Player& player, const Fields& line) {
        const int code = line.number("code");
        if (!isPrepared(code)) throw BadPacket("names a line that nobody prepared");
        if (isAt(player, line)) say(world, player, from(tells::preparedLine, player).byte(code));
    });
    world.requests.serve(asks::allowTableChat, [](Player& player, const Fields& choice) {
        player.tableChat = choice.flag("on");
        if (!player.table) return;
        player.table->tell(Message{tells::tableChatAllowed}.int32(player.index).flag(player.tableChat),
                           &player);
    });
}

}  // namespace server
