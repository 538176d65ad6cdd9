#include "server/links/Layout.h"

namespace server {

namespace {

constexpr int none = PacketRow::noSubCode;

// What this server sends, for the trace and for the players that tests drive.
// `own` is the receiver's seat, `seats` and `taken` are those of the receiver's table.
constexpr PacketRow rows[] = {
    // The link and the login
    {0, none, ""},
    {3, none, "u reason"},
    {4, none, ""},
    {122, none, ""},
    {13, none, "d time, i offer"},
    {-20, none, "i gold"},
    {-33, none, "i minutes"},
    {-37, none, "b 1, s n, n*(u id, u name, d gold, b kind, b avatar, u social)"},
    {7, none, "B accepted, i last"},
    {8, none, "untilEND*(u key, u type, v value)"},
    {110, none,
     "i player, d gold, B boost, d 0, d vipend, d shieldend, B vip, B shield, d start, i wins, i losses, i "
     "left, "
     "u name, u id, u social, u email, B password, b kind, b avatar, b socialname, i namestate, d boostend, "
     "[notPisti: s level, s remain, s range, B chat, B invites, [more: d club, s badge, u clubname]]"},
    {-100, none, "u status"},
    {11, none, "i player, u id, d vip, d shield, B isvip, B isshield, d boost, B isboost"},
    {117, 0, "b 0, u email"},
    {117, 1, "b 1, B set"},
    {117, 7, "b 7, i social, i state"},
    {117, 8, "b 8, B linked, u social"},
    {117, 2, "b 2, u email, i result"},
    {117, 3, "b 3, u email, B right"},
    {117, 4, "b 4, b result"},
    {117, 5, "b 5"},

    // The lobby
    {-91, 0, "b 0, b status, [status=1: 7*(B flag, i gold, i exp)]"},
    {-91, 1, "b 1, b status, [status=1: b received, b claimable, B open]"},
    {-91, 2, "b 2"},
    {-92, none, "b status, [status=1: s count, count*(i gold, b items, items*(u kind, B flag, i amount))]"},
    {-30, 0, "b 0, s level, s remain, s range"},
    {-30, 1, "b 1, i gold"},
    {-21, none, "i games, 6*B taken, d left"},
    {1, none,
     "s count, count*(i saloon, i gold, i room, i users, u name), [notPisti: count*u english, s quick, "
     "quick*(i quicksaloon, i gold, i users, u name, u english), i online, s pots, "
     "pots*(i potsaloon, i gold, i room, i users, u name, u english)]"},
    {2, none,
     "s count, count*(i saloon, i users), [notPisti: s quick, quick*(i quicksaloon, i users), i online, s "
     "pots, "
     "pots*(i potsaloon, i users)]"},
    {12, none, "b 1, b card, b join, b start, b chat, b private"},
    {14, none, "u text, B separate"},
    {36, none, "s count, count*(d row, u id)"},
    {37, none, "u id, B blocked, b result"},
    {71, none, "u from, u to, u text, b result"},
    {72, none, "u id, u name, B verified, i kind, i avatar, u social"},
    {76, none, "u id, B online"},
    {78, none, "b code, [code=12: B accepting], [code!12: u id]"},
    {74, none, "s count, count*(d row, u from, u to, b state, B online)"},
    {118, 0, "b 0"},
    {118, 1, "b 1, b seconds"},
    {118, 2, "b 2, b searchers"},
    {119, 0, "b 0, d left"},
    {123, 0, "b 0, b chest, d left"},

    // Clubs
    {124, 1,
     "b 1, b status, [status=1: B opens, d club, u name, s badge, u motto, B free, u tag, u leader, s level, "
     "s members, s room, s weekly, i points]"},
    {124, 2,
     "b 2, b status, [status=1: d club, s count, count*(u id, u name, B verified, i kind, i avatar, u "
     "social, "
     "s level, i points)]"},
    {124, 3, "b 3, b status, [status=1: d club, s count, d now, count*(d line, u from, u text, d time)]"},
    {124, 4, "b 4, b status, [status=1: d club, d joined]"},
    {124, 5,
     "b 5, b 2, b list, s count, count*(d club, u name, s badge, B free, s members, s room, i points, i "
     "games), "
     "[list=2: u end]"},
    {124, 6, "b 6, b status, [status=1: s count, count*(d club, b 0)]"},
    {124, 7, "b 7, b status, [status=1: s count, count*(u id, b 0, d time)]"},
    {124, 8, "b 8, b status, [status=1: d club, s count, d now, count*(u id, B online, d seen)]"},
    {124, 9, "b 9, b status, [status=1: d wait, i points]"},
    {124, 10,
     "b 10, b 1, b kind, [kind<2: s count, count*(u id, u name, b face, b avatar, u social, i points, i "
     "games), "
     "u end], [kind=3: s clubs, clubs*(u season, i seasonpoints, i bought, i played, d club, u clubname, s "
     "badge, "
     "s members, s room), 2*(s best, best*(u bestseason, i bestpoints, i 0, i bestgames, u bestid, u "
     "bestname, "
     "b bestface, b bestavatar, u bestsocial))]"},
    {124, 11,
     "b 11, b status, [status=1: d club, s count, count*(u season, i points, i bought, i games, i rank)]"},
    // Competitions
    {125, 1,
     "b 1, b status, [status=1: s 0, 6*i top, s tier, d instant, s green, s blue, s medals, i gold1, i "
     "gold2, "
     "i gold3, i goldgreen, i goldblue, d left, s n, n*(u id, u name, b kind, b avatar, u social, s level, d "
     "won)]"},
    {125, 2,
     "b 2, b status, [status=1: B instant, i needed, i place, i gold, d won, i change, i tier, s medal]"},
    {125, 3, "b 3, b status, [status=1: s n, n*(u id, u name, b kind, b avatar, u social, d won, B replay)]"},
    {-90, 1, "b 1, b status, [status=1: s n, n*(u id, u name, i games, b kind, b avatar, u social)]"},
    {-90, 2, "b 2, b status, [status=1: s n, n*(B chest, i gold, i exp)]"},
    {-90, 3,
     "b 3, b status, [status=1: s n, n*(B chest, i gold, i exp, i games, u id, u name, b kind, b avatar, u "
     "social)]"},
    {-60, 0, "b 0"},
    {-60, 1, "b 1, b seconds"},
    {-60, 2, "b 2, b searchers, 3*b waiting"},
    {-60, 3,
     "b 3, i tournament, b size, b n, n*(i player, u id, u name, i gold, B vip, B shield, i wins, B boost, b "
     "ingame, b kind, b avatar, u social), b final, b finalists, finalists*u finalist, B done, [done=1: b "
     "winner, finalists*i "
     "earned]"},
    {-60, 5,
     "b 5, until4*(b e, [e=1: @listed], [e=2: i left], [e=3: i sender, u text], [e=5: B chat, B follows, b "
     "winsneeded])"},
    {123, 1, "b 1, b chest, i gold"},
    {124, 6, "b 6, b 1, s count, count*(d club, b 0)"},

    // Saloons and tables
    {-40, none, "i saloon, i table"},
    {-36, none, "taken*(i player, b seat), b host"},
    {-35, none, "B sit, i gold"},
    {-34, none, "B on, d time"},
    {-32, none, "b 1, i player, B on"},
    {-31, none, "i saloon, i table, b seat, b code"},
    {20, none, "i saloon, i count, count*@listed"},
    {21, none, "i saloon, @player"},
    {22, none, "i saloon, i player"},
    {25, none, "i saloon, i count, count*@table"},
    {31, none, "i saloon, i gold, u name, B quick, u english, B pot, i maxstake, b steps"},
    {33, none, "i saloon"},
    {34, none, "b reason"},
    {64, none, "i saloon, @table"},
    {67, none, "i table, u name"},
    {68, none, "i saloon, i player, i 0, i wins, b kind, b avatar, u name, s level, d gold"},
    {70, none, "i saloon, i player, b ingame"},
    {83, none, "i saloon, i table, b reason"},
    {84, none, "i saloon, i table, b seat, b host, b reason"},
    {86, none, "i saloon, i table, b seats, b seat"},
    {87, none,
     "i saloon, i table, b seat, i player, u id, u name, i 0, B vip, B shield, i wins, B boost, b kind, b "
     "avatar, "
     "u social, s level, B chat, d gold"},
    {88, none,
     "i saloon, i table, b host, b seats, b team, b end, b seconds, b chat, [Gin: b mode], [Okey: b "
     "indicator], "
     "b seated, u name, seated*(b seat, i player, u id, u playername, d gold, B vip, B shield, i wins, B "
     "boost), "
     "b status, seated*(b seat2, b kind, b avatar, u social), s wins2, s points, seated*(b seat3, s level, B "
     "chat2), "
     "i stake, i tournament, b 0, i pot, [101: B help, B rising, b turns], B quick"},
    {90, none, "i saloon, i table, b seat, u text"},
    {92, none, "i saloon, i table, b status"},
    {-61, none, "i gold"},
    {100, none, ""},
    {101, none, ""},
    {102, none, ""},
    {103, none, "b reason"},
    {104, none, ""},
    {107, none, "i table, b chat, b end, b seconds, b team"},
    {113, none,
     "i player, i wins, i losses, i left, d gold, d highest, d start, [Gin: i knocks, i gins, i undercuts], "
     "d club, "
     "s badge, u clubname, 6*s medals, b league"},

    // A game of Okey
    {-62, none, "i pot"},
    {-59, none, ""},
    {-58, none, "b seat"},
    {-57, none, "b seat, i gold"},
    {-54, none, "b seat, b area, [seat=own: b tile, b set], [seat!own: [area=3: b set]]"},
    {-52, none, "b 0, b tile, b set, b misses, b next, b seconds"},
    {-50, none, "b indicator, b count, count*(b tile, b set), b seat, b seconds"},
    {15, none,
     "B running, [running=1: [Okey: b turn, b seat, b seconds, 4*b 0, B taken, s out, b indicator, b count, "
     "count*(b tile, b set), seats*(b discards, discards*(b discarded, b discardedset)), @links, B double], "
     "[101: b turn, b seat, b seconds, B taken, s left, b indicator, s points, b pairs, b count, "
     "count*(b tile, b set), seats*(b discards, discards*(b discarded, b discardedset)), seats*(s penalty, B "
     "opened, [opened=1: B normal, s value]), 2*(b melds, melds*@meld), @links], "
     "[Pisti: i deal, b play, b seat, b seconds, b pile, B taken, [taken=0: pile-3*b card], "
     "[taken=1: pile*b card], seats*b cards, cards.own*b held, b scores, scores*(b pastpistis, s "
     "pastpoints), "
     "seats*(b pistis, s points, b won), @links], "
     "[Rummy: b turn, b seat, b seconds, @cards, b melds, melds*(b cards, cards*(b card, b set, [joker: b "
     "as], "
     "b owner), 4*s points), @rounds, @links], "
     "[Gin: b turn, b seat, b seconds, b knock, B passing, B quick, @cards, @links]]"},
    {16, none, "b seat, b state"},
    {98, none,
     "[Okey: b type, [type=1: b seat, b dropped, B okey, B double, 14*(b tile, b set)], 4*b 0, 4*i gold, i "
     "bonus], "
     "[101: b type, [type=1: b seat, b dropped, B okey, B double], 4*s points, 4*b result, 4*i gold, i "
     "bonus], [Rummy: B over, b seat, seats*s total, @rounds, [over=1: b type, b winner, 4*i gold, i 0]], "
     "[Pisti: seats*s points, b team], "
     "[Gin: b seat, B knock, B gin, B big, [seat!-1: b melds, melds*(b cards, cards*b card), b rest, "
     "rest*b restcard, b dropped, b othermelds, othermelds*(b othercards, othercards*b othercard), b "
     "otherrest, otherrest*b otherrestcard, [knock=1: until0*(b more, b laidoff, b onmeld, B atend), s "
     "deadwood, s 0, s otherdeadwood, B won, s 0, [won=0: b bonus]], [knock=0: b bonus, s otherdeadwood]], "
     "B over, 2*s total, [over=1: b type, b winner, 4*i gold, i 0]]"},

    // A game of 101
    {-69, 0, "b 0, b seconds"},
    {-69, 1, "b 1, b seat, B pairs, B normal, b count, s points"},
    {-69, 2, "b 2, B 0, B 0, b pairs, s points"},
    {-69, 3, "b 3, b seat"},
    {-69, 4, "b 4, b seat, s got, s total"},
    {-69, 5, "b 5, b seat"},
    {-69, 6, "b 6, b seat, s event, [seat!own: b tile, b set, B pair, b meld, B end, b okey]"},
    {-69, 7, "b 7, b seat"},
    {-69, 8, "b 8"},
    {-69, 9, "b 9, b seat"},
    {-67, none, "b seat, s event, b 0, @meld, B 0, b 0"},
    {-66, none, ""},
    {-65, none, ""},

    // A game of Rummy 500 or Gin Rummy
    {-85, none, "b 0, b misses, b next, b seconds"},
    {-73, none,
     "b seat, b held, b meld, 4*s total, 4*s points, b cards, cards*(b set, b card, [joker: b as]), "
     "B timed, b seconds"},
    {-72, none, "b 3, b held, b card, b set, b place, b misses, b next, b seconds"},
    {-71, none, "b seat, b area, b held, [seat=own: b card, b set], [seat!own: [area=3: b set]]"},
    {-70, none, "b count, count*(b card, b set), b up, b upset, b stock, b seat, b seconds, [Gin: b knock]"},

    // A game of Pişti
    {93, none, "b up, 4*b card, b seat"},
    {95, none, "4*b card, b seat"},
    {96, none,
     "b seat, b card, b taker, b missed, seats*(b pistis, s points, b won), b next, b seconds, B dealsagain"},
    {105, none, "3*b card"},
};

}  // namespace

std::span<const PacketRow> serverPackets() { return rows; }

}  // namespace server
