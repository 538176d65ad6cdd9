#pragma once
#include "server/OtherPlayer.h"

namespace server {

/** A player of the games with a stake in gold, who can open a table or join one. */
class StakedPlayer : public OtherPlayer {
public:
    using OtherPlayer::OtherPlayer;

    struct Wish {
        int needed = 2;
        int seats = 2;
        int stake = 1'000;
        int saloon = 1;
        int end = 20;
        int team = 0;
        int jokers = 0;
        int mode = 1;
    };

    void sitsAtNewTable(const Wish& wish) {
        signIn();
        opensTable(wish);
    }

    /** Enters the saloon that is named in the wish, and opens a table there. */
    void opensTable(const Wish& wish) {
        send(Message{asks::enterSaloon}.int32(wish.saloon));
        await(tells::tablesOfSaloon);
        Message opening{asks::openTable};
        opening.byte(1).int32(wish.saloon).int32(wish.stake).byte(wish.needed).byte(-1).byte(wish.seats);
        opening.byte(wish.team).byte(wish.jokers).int16(wish.end).byte(wish.mode).byte(0).byte(0);
        send(opening);
        table = await(tells::satDown).number("table");
    }

    void joins(const StakedPlayer& host, int place) {
        signIn();
        send(Message{asks::enterSaloon}.int32(1));
        await(tells::tablesOfSaloon);
        send(Message{asks::sitDown}.int32(1).int32(host.table).byte(place));
        await(tells::satDown);
        table = host.table;
    }

    int table = 0;
};

}  // namespace server
