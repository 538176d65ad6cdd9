#pragma once
#include "server/games/YuzbirMelds.h"
#include "server/links/Fields.h"
#include "server/links/Message.h"

namespace server {

/** One step of a turn of 101. The client first shows the steps to its own player, and sends all
 * of them with the discard. */
struct YuzbirStep {
    enum class Kind { lay = 1, takeLeft = 2, add = 3, drop = 4 };
    Kind kind = Kind::drop;
    /** Identifies the tiles of this step by their `OkeyTile::set`, which is different for each tile of a
     * deal. A new meld has several tiles. All other steps have one tile or none. */
    std::vector<int> sets;
    YuzbirMeld::Kind meldKind = YuzbirMeld::Kind::run;
    // The next three fields are used only if a tile is added to a meld. They select the list of melds (pairs,
    // or runs and sets), the meld in this list, and the end of the meld.
    bool toPairs = false;
    int meld = 0;
    bool atEnd = true;
};

std::vector<YuzbirStep> yuzbirSteps(const Fields& move);
/** Whether one of the steps lays the tile or adds it to a meld. */
bool isMeldedBy(const std::vector<YuzbirStep>& steps, const OkeyTile& tile);

/** Plays the steps of a turn on a copy of the table. The copy replaces the original
 * only if all steps are valid. */
class YuzbirTurn {
public:
    /** The messages about one step. The player whose turn it is gets a shorter message, because
     * they know their own tiles. */
    struct Echo {
        Message toPlayer;
        Message toOthers;
    };

    YuzbirTurn(int seat, std::vector<OkeyTile> hand, const YuzbirBoard& board, bool isRising)
        : hand(std::move(hand)), board(board), seat(seat), isRising(isRising) {}

    /** Carries out all steps except a take and the discard. Throws BadPacket if a
     * step is against the rules. */
    void play(const std::vector<YuzbirStep>& steps);
    /** Simulates a fault for a test. The other players don't see the next meld, and the player gets its
     * tiles back after the turn. */
    void withholdNextMeld() { withholds = true; }

    std::vector<OkeyTile> hand;
    YuzbirBoard board;
    std::vector<Echo> echoes;
    /** True if the first melds don't have enough points or pairs to open. In this case,
     * the whole turn is invalid. */
    bool hasFailedToOpen = false;

private:
    void lay(const YuzbirStep& step, int event);
    void add(const YuzbirStep& step, int event);
    /** Called after the player has laid all melds of their opening. Checks whether these melds are enough. */
    void open();
    void takeWithheldBack();
    OkeyTile fromHand(int set);
    void tell(const Message& message) { echoes.push_back({message, message}); }
    std::optional<YuzbirBoard::Opening>& opening() { return board.openings[static_cast<std::size_t>(seat)]; }

    int seat;
    bool isRising;
    YuzbirBoard::Opening wanted;  // the points or pairs that the player has laid so far in this turn
    bool withholds = false;
    struct Withheld {
        bool isPair;
        std::size_t place;
    };
    std::optional<Withheld> withheld;
};

}  // namespace server
