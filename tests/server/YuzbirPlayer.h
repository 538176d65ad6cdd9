#pragma once
#include <algorithm>

#include "StakedPlayer.h"
#include "server/games/YuzbirBot.h"

namespace server {

/** Follows a game of 101 by what comes over its link, as any client has to. */
class YuzbirPlayer : public StakedPlayer {
public:
    using StakedPlayer::StakedPlayer;

    void take() { send(Message{-53}.int16(turn).byte(2)); }
    void takeLeft() { send(Message{-79}.int16(turn).byte(3)); }
    void play(std::vector<YuzbirStep> steps) {
        using enum YuzbirStep::Kind;
        Message batch{-68};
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

    /** Follows the game and, when asked to, plays it. */
    void follow(bool plays = false) {
        for (const auto& frame : arrived()) {
            codes.push_back(frame.code == -69 ? -6'900 - frame.body[0] : frame.code);
            follow(frame);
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
    std::vector<int> codes;  // a game event as -6900 less its number
    std::vector<Fields> results;

private:
    void takeWhatHelps() {
        if (leftTiles.empty()) return take();
        auto with = hand;
        with.push_back(leftTiles.back());
        auto steps = YuzbirBot{with, board, seat()}.chooseTurn();
        const auto melds = [&](const YuzbirStep& step) {
            return step.kind != YuzbirStep::Kind::drop && std::ranges::count(step.sets, with.back().set) > 0;
        };
        if (std::ranges::none_of(steps, melds)) return take();
        takeLeft();
        steps.insert(steps.begin(), {.kind = YuzbirStep::Kind::takeLeft});
        actedAt = turn;
        play(std::move(steps));
    }

    void follow(const Frame& frame) {
        if (frame.code == -50 || frame.code == 15) return deal(read(frame));
        if (frame.code == -54) return took(read(frame));
        if (frame.code == -67) return laid(read(frame));
        if (frame.code == -69) return happened(read(frame), frame.body[0]);
        if (frame.code == -52) {
            const auto news = read(frame);
            const OkeyTile tile{news.number("tile") & 0xFF, news.number("set")};
            if (playing == seat()) std::erase(hand, tile);
            playing = news.number("next");
            if (playing == seat()) leftTiles.push_back(tile);
            hasTaken = false;
            ++turn;
        }
        if (frame.code == 98) {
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
        turn = news.has("turn") ? news.number("turn") & 0xFF : 1;
        hasTaken = news.has("taken") ? news.flag("taken") : true;
        penalty = tookAt = actedAt = 0;
    }

    void took(const Fields& news) {
        const bool fromLeft = news.number("area") == 3;
        const bool isOwn = news.number("seat") == seat();
        hasTaken = true;
        if (isOwn) hand.push_back({news.number("tile") & 0xFF, news.number("set")});
        if (isOwn && fromLeft) leftTiles.pop_back();
    }

    void laid(const Fields& news) {
        using enum YuzbirMeld::Kind;
        const bool arePairs = news.flag("pair");
        const auto kind = arePairs ? pair : news.flag("setmeld") ? set : run;
        const auto tiles = tilesIn(news, "meldtile", "meldset");
        if (news.number("seat") == seat()) {
            for (const auto& tile : tiles) std::erase(hand, tile);
        }
        board.meldsOf(arePairs).push_back({kind, tiles});
    }

    void happened(const Fields& news, int event) {
        if (event == 1) {
            const bool withPairs = news.flag("pairs");
            board.openings.at(static_cast<std::size_t>(news.number("seat"))) =
                YuzbirBoard::Opening{withPairs, news.number(withPairs ? "count" : "points")};
        }
        if (event == 2) {
            board.pairsNeeded = news.number("pairs");
            board.pointsNeeded = news.number("points");
        }
        if (event == 4 && news.number("seat") == seat()) penalty = news.number("total");
        if (event == 6) added(news);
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
