#include "server/links/Layout.h"

namespace server {

namespace {

constexpr int none = PacketRow::noSubCode;

// What a client may send. A row stands here as soon as clients send the packet, answered or not:
// whatever fits no row is a protocol error.
constexpr PacketRow rows[] = {
    // The link and the login
    {0, none, ""},
    {6, none, "u platform, u device, u info"},
    {7, none, "u device, i player, i last"},
    {109, none, "b 0, u text"},
    {116, none,
     "i release, i way, u social, u name, u token, u \"\", [way=1: u email, u password, b saved, u id], "
     "[way=3: u apple, u email, B saved, u code]"},

    // The account and its settings
    {-100, none, "u \"deletenow\""},
    {-41, none, "b 1, b on"},
    {-38, none, "b language"},
    {-32, none, "b 1, b on"},
    {-20, none, "b form, b answer"},
    {12, none, "b 1, b card, b join, b start, b chat, b private"},
    {117, 0, "b 0, u email"},
    {117, 1, "b 1, u password"},
    {117, 2, "b 2, u email"},
    {117, 3, "b 3, u email, u password"},
    {117, 4, "b 4, u email"},
    {117, 6, "b 6, b social, b avatar"},
    {117, 7, "b 7, b social, u name"},
    {117, 8, "b 8, u social, u token"},

    // The lobby
    {118, 0, "b 0"},
    {118, 1, "b 1, [notPisti: 4*b tier, b bots], [Pisti: b players, b end, b chat, b speed]"},
    {119, 0, "b 0"},
    {119, 1, "b 1, b language"},

    // Saloons and tables
    {-80, 0, "b 0"},
    {-80, 1, "b 1, u code"},
    {-40, none, "i player"},
    {-31, none, "i saloon, i table, b code, s samecode"},
    {13, none, "d time, i offer, b join"},
    {30, none, "i saloon"},
    {32, none, "i saloon"},
    {66, none, "i table"},
    {80, none,
     "[Pisti: i saloon, b seats, b end, b chat, b seconds, b name, s wins, s points], [notPisti: b 1, i "
     "saloon, "
     "i stake, b needed, b -1, b seats, b team, b jokers, s end, b mode, b help, b rising]"},
    {82, none, "i saloon, i table, b started"},
    {85, none, "i saloon, i table, b seat"},
    {89, none, "i saloon, i table, u text"},
    {91, none, "i saloon, i table"},
    {99, none, "i player"},
    {106, none, "b end, b seconds, b team, b chat"},
    {112, none, "i player"},

    // Moves
    {-86, none, "s turn, b drop, s deadwood, b melds, melds*(b cards, cards*b set)"},
    {-85, none, ""},
    {-79, none, "s turn, b 3"},
    {-73, none, "s turn, @laid"},
    {-72, none, "s turn, b 3, b set"},
    {-71, none, "s turn, b area, [area=3: b set, @laid]"},
    {-68, none, "s turn, b events, events*@event"},
    {-65, none, "b turn"},
    {-64, none, "b turn"},
    {-58, none, ""},
    {-57, none, ""},
    {-55, none, "s turn, b drop, b groups, groups*b type, 14*b set, 14*b slot"},
    {-53, none, "s turn, b area"},
    {-51, none, "s turn, b 3, b set"},
    {94, none, "b play, b place"},

    // Other players
    {35, none, "u id, u text"},
    {37, none, "u id, b block"},
    {71, none, "u id, u text"},
    {72, none, "u id"},
    {73, none, "u id"},
    {75, none, "d row, b accept"},
    {77, none, "d row, u id"},

    // Events and rewards
    {-92, none, "b 2"},
    {-91, none, "b part"},
    {-90, none, "b 2"},
    {-60, 0, "b 0"},
    {-60, 1, "b 1, [notPisti: 3*b tier], [Pisti: b players, b end, b chat, b speed]"},
    {-60, 6, "b 6, u text"},
    {-37, none, "b 1"},
    {-21, 1, "b 1, b quest"},
    {-21, 2, "b 2"},
    {123, none, "b 1, b chest"},
    {125, none, "b part"},

    // Clubs
    {124, 0, "b 0, u name, u motto, s open, i level, s badge"},
    {124, 1, "b 1, u \"leave\""},
    {124, 2, "b 2, u text"},
    {124, 3, "b 3"},
    {124, 4, "b 4, d club"},
    {124, 5, "b 5, d club"},
    {124, 7, "b 7, u motto, s open, i level, s badge"},
    {124, 8, "b 8, B accept, u id"},
    {124, 9, "b 9, u \"confirm\", u id"},
    {124, 10, "b 10, u text"},
    {124, 11, "b 11"},
    {124, 12, "b 12, i gold"},
    {124, 13, "b 13"},
    {124, 14, "b 14"},
    {124, 15, "b 15"},
    {124, 16, "b 16, d club"},
};

struct Record {
    std::string_view name;
    std::string_view layout;
};

constexpr Record records[] = {
    {"player",
     "i player, u id, u name, i 0, B vip, B shield, i wins, B boost, b kind, b avatar, u social, d gold, s "
     "level, "
     "B invites"},
    {"listed",  // a player in a list, which also tells who is playing
     "i player, u id, u name, i 0, B vip, B shield, i wins, B boost, b ingame, b kind, b avatar, u social, d "
     "gold, "
     "s level, B invites"},
    {"table",
     "i table, b host, b seats, b team, b end, b seconds, b chat, [Okey: b indicator], [Rummy: b jokers], "
     "[Gin: b mode], [101: B help, B rising, b turns], b seated, seated*(b seat, i player), s wins, s "
     "points, "
     "B started, i stake, b needed, i pot"},
    {"cards",  // on a card table
     "4*s total, 4*b held, B taken, b stock, b count, count*(b own, b ownset), b piled, piled*(b pile, b "
     "pileset)"},
    {"rounds",  // played so far, in Rummy 500
     "s rounds, rounds*(seats*(s melded, s penalty)), rounds*(4*(b left, left*b leftcard))"},
    {"meld", "B run, B setmeld, B pair, b tiles, tiles*(b meldset, b meldtile)"},  // of 101
    {"links", "b links, links*(b link, b state)"},
    {"laid", "b count, [count>0: count*b card, b meld, b front, b joker1, b as1, b joker2, b as2]"},
    {"event",
     "b type, [type=1: B run, B set, B pair, b tiles, tiles*b tile], [type=3: b tile, B pair, b meld, B "
     "end], "
     "[type=4: b tile]"},
};

}  // namespace

std::span<const PacketRow> clientPackets() { return rows; }

std::string_view sharedRecord(std::string_view name) {
    for (const auto& record : records) {
        if (record.name == name) return record.layout;
    }
    throw std::logic_error("no shared record " + std::string(name));
}

}  // namespace server
