#pragma once
#include <algorithm>

#include "StakedPlayer.h"
#include "server/games/YuzbirBot.h"
#include "support/PacketNames.h"

namespace server {

/** A player of 101 who follows the game only by the packets that every client receives. */
class YuzbirPlayer : public StakedPlayer {
public:
    using StakedPlayer::StakedPlayer;

    void take() { send(Message{asks::takeTile}.int16(turn).byte(2)); }
    void takeLeft() { send(Message{asks::takeLeftTile}.int16(turn).byte(3)); }
    void play(std::vector<YuzbirStep> steps) {
        using enum YuzbirStep::Kind;
        Message batch{asks::playTurn};
        batch.int16(turn).byte(static_cast<int>(steps.size()));
        for (const auto& step : steps) {
            batch.byte(static_cast<int>(step.kind));
            if (step.kind == lay) {
                using enum YuzbirMeld::Kind;
                batch.flag(step.meldKind == run).flag(step.meldKind == set).flag(step.meldKind == pair);
                batch.byte(static_cast<int>(step.sets.size()));
            }
            for (const int set : step.sets) batch.byte(set);
            if (step.kind == add) batch.flag(step.toPairs).byte(step.meld).flag(step.atEnd);
        }
        send(batch);
        sent = std::move(steps);
    }
    void drop(const OkeyTile& tile) { play({{.kind = YuzbirStep::Kind::drop, .sets = {tile.set}}}); }

    /** Reads the packets that have arrived. With `plays`, the player also makes a move in their turn. */
    void follow(bool plays = false) {
        for (const auto& frame : arrived()) {
            const PacketKind kind = rowOf(frame);
            if (kind != tells::ping) heard.push_back(kind);
            follow(kind, frame);
        }
        if (!plays || playing != seat() || turn == actedAt) return;
        if (!hasTaken && turn != tookAt) {
            tookAt = turn;
            return takeWhatHelps();
        }
        if (!hasTaken) return;
        actedAt = turn;
        play(YuzbirBot{hand, board, seat()}.chooseTurn());
    }

    std::vector<OkeyTile> hand, leftTiles;
    YuzbirBoard board;
    int turn = 0, playing = -1, penalty = 0, left = 0;
    bool hasTaken = false;
    std::vector<PacketKind> heard;
    std::vector<Fields> results;

private:
    void takeWhatHelps() {
        if (leftTiles.empty()) return take();
        auto steps = YuzbirBot{hand, board, seat()}.chooseTurnWith(leftTiles.back());
        if (steps.empty()) return take();
        takeLeft();
        actedAt = turn;
        play(std::move(steps));
    }

    void follow(const PacketKind& kind, const Frame& frame) {
        if (kind == tells::tilesDealt) return deal(read(frame));
        if (kind == tells::gameState) return restore(read(frame));
        if (kind == tells::tileTaken) return took(read(frame));
        if (kind == tells::meldLaid) return laid(read(frame));
        if (kind == tells::handOpened) return opened(read(frame));
        if (kind == tells::targetsRise) return raised(read(frame));
        if (kind == tells::penalty) return fined(read(frame));
        if (kind == tells::tileAdded) return added(read(frame));
        if (kind == tells::tileDiscarded) {
            const auto news = read(frame);
            const OkeyTile tile{news.number("tile") & 0xFF, news.number("set")};
            if (playing == seat()) std::erase(hand, tile);
            playing = news.number("next");
            if (playing == seat()) leftTiles.push_back(tile);
            hasTaken = false;
            ++turn;
        }
        if (kind == tells::gameResult) {
            results.push_back(read(frame));
            playing = -1;
        }
    }

    static std::vector<OkeyTile> tilesIn(const Fields& news, std::string_view face, std::string_view set) {
        std::vector<OkeyTile> tiles;
        const auto sets = news.numbers(set);
        for (const int each : news.numbers(face)) tiles.push_back({each & 0xFF, sets.at(tiles.size())});
        return tiles;
    }

    void deal(const Fields& news) {
        hand = tilesIn(news, "tile", "set");
        leftTiles.clear();
        board = {};
        board.okey = okeyAfter(news.number("indicator"));
        playing = news.number("seat");
        turn = 1;
        hasTaken = true;
        penalty = tookAt = actedAt = 0;
    }

    void restore(const Fields& news) {
        deal(news);
        turn = news.number("turn") & 0xFF;
        hasTaken = news.flag("taken");
        board.pointsNeeded = news.number("points");
        board.pairsNeeded = news.number("pairs");
        const auto discarded = tilesIn(news, "discarded", "discardedset");
        auto next = discarded.begin();
        const auto counts = news.numbers("discards");
        const auto leftSeat = (static_cast<std::size_t>(seat()) + counts.size() - 1) % counts.size();
        for (std::size_t each = 0; each < counts.size(); next += counts[each++]) {
            if (each == leftSeat) leftTiles.assign(next, next + counts[each]);
        }
        const auto opened = news.numbers("opened"), normal = news.numbers("normal"),
                   value = news.numbers("value");
        for (std::size_t each = 0, entry = 0; each < opened.size(); ++each) {
            if (!opened[each]) continue;
            board.openings.at(each) = YuzbirBoard::Opening{normal.at(entry) == 0, value.at(entry)};
            ++entry;
        }
        penalty = news.numbers("penalty").at(static_cast<std::size_t>(seat()));
        const auto tiles = tilesIn(news, "meldtile", "meldset");
        const auto sizes = news.numbers("tiles"), sets = news.numbers("setmeld"),
                   pairs = news.numbers("pair");
        auto first = tiles.begin();
        for (std::size_t meld = 0; meld < sizes.size(); first += sizes[meld++]) {
            addMeld(sets[meld] != 0, pairs[meld] != 0, {first, first + sizes[meld]});
        }
    }

    void addMeld(bool isSet, bool isPair, std::vector<OkeyTile> tiles) {
        using enum YuzbirMeld::Kind;
        board.meldsOf(isPair).push_back({isPair ? pair : isSet ? set : run, std::move(tiles)});
    }

    void took(const Fields& news) {
        const bool fromLeft = news.number("area") == 3;
        const bool isOwn = news.number("seat") == seat();
        hasTaken = true;
        if (isOwn) hand.push_back({news.number("tile") & 0xFF, news.number("set")});
        if (isOwn && fromLeft) leftTiles.pop_back();
    }

    void laid(const Fields& news) {
        const auto tiles = tilesIn(news, "meldtile", "meldset");
        if (news.number("seat") == seat()) {
            for (const auto& tile : tiles) std::erase(hand, tile);
        }
        addMeld(news.flag("setmeld"), news.flag("pair"), tiles);
    }

    void opened(const Fields& news) {
        const bool withPairs = news.flag("pairs");
        board.openings.at(static_cast<std::size_t>(news.number("seat"))) =
            YuzbirBoard::Opening{withPairs, news.number(withPairs ? "count" : "points")};
    }

    void raised(const Fields& news) {
        board.pairsNeeded = news.number("pairs");
        board.pointsNeeded = news.number("points");
    }

    void fined(const Fields& news) {
        if (news.number("seat") == seat()) penalty = news.number("total");
    }

    void added(const Fields& news) {
        YuzbirStep step;
        OkeyTile tile;
        if (news.number("seat") == seat()) {
            step = sent.at(static_cast<std::size_t>(news.number("event")));
            tile = *std::ranges::find(hand, step.sets.at(0), &OkeyTile::set);
            std::erase(hand, tile);
        } else {
            step = {.toPairs = news.flag("pair"), .meld = news.number("meld"), .atEnd = news.flag("end")};
            tile = {news.number("tile") & 0xFF, news.number("set")};
        }
        auto& meld = board.meldsOf(step.toPairs).at(static_cast<std::size_t>(step.meld));
        auto changed = extended(meld, tile, step.atEnd, board.okey).value();
        meld = std::move(changed.meld);
        if (changed.freed && news.number("seat") == seat()) hand.push_back(*changed.freed);
        const int told = news.has("okey") ? news.number("okey") : -1;
        if (news.has("okey") && told != (changed.freed ? changed.freed->set : -1)) {
            throw std::logic_error("frees another okey");
        }
    }

    std::vector<YuzbirStep> sent;
    int tookAt = 0;
    int actedAt = 0;
};

}  // namespace server
