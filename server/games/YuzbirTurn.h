#pragma once
#include "server/games/YuzbirMelds.h"
#include "server/links/Fields.h"
#include "server/links/Message.h"

namespace server {

/** One step of a turn of 101. Players do them by themselves and tell all of them with their discard. */
struct YuzbirStep {
    enum class Kind { lay = 1, takeLeft = 2, add = 3, drop = 4 };
    Kind kind = Kind::drop;
    std::vector<int> sets;  // the tiles by their numbers in the deal: of a whole meld, or the only one
    YuzbirMeld::Kind meldKind = YuzbirMeld::Kind::run;
    // Where a tile is added
    bool toPairs = false;
    int meld = 0;
    bool atEnd = true;
};

std::vector<YuzbirStep> yuzbirSteps(const Fields& move);
/** The tile does not stay in the hand, nor is it dropped. */
bool isMeldedBy(const std::vector<YuzbirStep>& steps, const OkeyTile& tile);

/** Plays the steps of one turn on a copy of the table, so that a turn counts as a whole or not at all. */
class YuzbirTurn {
public:
    /** What is told of a step: the player knows its own tiles already. */
    struct Echo {
        Message toPlayer;
        Message toOthers;
    };

    YuzbirTurn(int seat, std::vector<OkeyTile> hand, const YuzbirBoard& board, bool isRising)
        : hand(std::move(hand)), board(board), seat(seat), isRising(isRising) {}

    /** Everything but takes and the discard. Throws BadPacket when the rules forbid it. */
    void play(const std::vector<YuzbirStep>& steps);
    /** The next meld lies there for its player only, who gets it back after the turn. */
    void withholdNextMeld() { withholds = true; }

    std::vector<OkeyTile> hand;
    YuzbirBoard board;
    std::vector<Echo> echoes;
    /** The first melds were not enough to open, so nothing of the turn counts. */
    bool hasFailedToOpen = false;

private:
    void lay(const YuzbirStep& step, int event);
    void add(const YuzbirStep& step, int event);
    /** All that the player wants to open with is laid. */
    void open();
    void takeWithheldBack();
    OkeyTile fromHand(int set);
    void tell(const Message& message) { echoes.push_back({message, message}); }
    std::optional<YuzbirBoard::Opening>& opening() { return board.openings[static_cast<std::size_t>(seat)]; }

    int seat;
    bool isRising;
    YuzbirBoard::Opening wanted;  // what is laid before the seat has opened
    bool withholds = false;
    struct Withheld {
        bool isPair;
        std::size_t place;
    };
    std::optional<Withheld> withheld;
};

}  // namespace server
