#include "server/links/Packets.h"

#include "server/links/Layout.h"

namespace server {

namespace {

#define PACKET(name, code, layout) {PacketKind::of(code, layout), #name, layout},
constexpr PacketRow askedPackets[] = {
#include "server/links/ClientPackets.def"
};
constexpr PacketRow toldPackets[] = {
#include "server/links/ServerPackets.def"
};
#undef PACKET

struct Record {
    std::string_view name;
    std::string_view layout;
};

constexpr Record records[] = {
    {"player",
     "i player, u id, u name, i 0, B vip, B shield, i wins, B boost, b kind, b avatar, u social, d gold, "
     "s level, B invites"},
    {"listed",  // a player in a list, with the flag "sits at a table"
     "i player, u id, u name, i 0, B vip, B shield, i wins, B boost, B ingame, b kind, b avatar, u social, "
     "d gold, s level, B invites"},
    {"table",
     "i table, b host, b seats, B team, b end, b seconds, b chat, [Okey: b indicator], [Rummy: b jokers], "
     "[Gin: b mode], [101: B help, B rising, b turns], b seated, seated*(b seat, i player), s minwins, "
     "s minpoints, B started, i stake, b needed, i pot"},
    {"cards",  // the state of a card game
     "4*s total, 4*b held, B taken, b stock, b count, count*(b own, b ownset), b piled, "
     "piled*(b pile, b pileset)"},
    {"rounds",  // the finished rounds of a game of Rummy 500
     "s rounds, rounds*(seats*(s melded, s penalty)), rounds*(4*(b left, left*b leftcard))"},
    {"meld", "B run, B setmeld, B pair, b tiles, tiles*(b meldset, b meldtile)"},  // a meld in 101
    {"links", "b links, links*(b link, b state)"},
    {"laid", "b count, [count>0: count*b card, b meld, b front, b joker1, b as1, b joker2, b as2]"},
    {"event",
     "b type, [type=1: B run, B set, B pair, b tiles, tiles*b tile], "
     "[type=3: b tile, B pair, b meld, B end], [type=4: b tile]"},
};

}  // namespace

std::span<const PacketRow> clientPackets() { return askedPackets; }
std::span<const PacketRow> serverPackets() { return toldPackets; }

std::string_view sharedRecord(std::string_view name) {
    for (const auto& record : records) {
        if (record.name == name) return record.layout;
    }
    throw std::logic_error("no shared record " + std::string(name));
}

}  // namespace server
