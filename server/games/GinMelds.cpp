#include "server/games/GinMelds.h"

#include <algorithm>
#include <functional>

namespace server {

namespace {

bool isRun(const GinMeld& meld) {
    const auto follows = [](const Card& card, const Card& next) { return next.face == card.face + 1; };
    return std::ranges::adjacent_find(meld, std::not_fn(follows)) == meld.end();
}

bool isSet(const GinMeld& meld) {
    const auto isOther = [&](const Card& card) { return card.rank() != meld.front().rank(); };
    return meld.size() <= 4 && std::ranges::none_of(meld, isOther);
}

/** Calls `visit` for every possible way to divide a hand into melds and remaining cards. */
template <typename Visit>
class Layouts {
public:
    Layouts(const std::vector<Card>& hand, Visit visit) : visit(std::move(visit)) {
        auto sorted = hand;
        std::ranges::sort(sorted, {}, &Card::face);
        addRuns(sorted);
        addSets(sorted);
        lay({{}, hand}, 0);
    }

private:
    void addRuns(const std::vector<Card>& hand) {
        for (auto first = hand.begin(); first != hand.end(); ++first) {
            for (auto last = first + 1; last != hand.end() && last->face == (last - 1)->face + 1; ++last) {
                if (last - first >= 2) possible.emplace_back(first, last + 1);
            }
        }
    }

    void addSets(const std::vector<Card>& hand) {
        for (int rank = 1; rank <= Card::king; ++rank) {
            GinMeld all;
            std::ranges::copy_if(hand, std::back_inserter(all),
                                 [&](const Card& card) { return card.rank() == rank; });
            if (all.size() >= 3) possible.push_back(all);
            for (std::size_t missing = 0; all.size() == 4 && missing < 4; ++missing) {
                auto three = all;
                three.erase(three.begin() + static_cast<std::ptrdiff_t>(missing));
                possible.push_back(three);
            }
        }
    }

    void lay(const GinLayout& layout, std::size_t from) {
        visit(layout);
        for (std::size_t next = from; next < possible.size(); ++next) {
            const auto isLeft = [&](const Card& card) {
                return std::ranges::find(layout.rest, card) != layout.rest.end();
            };
            if (!std::ranges::all_of(possible[next], isLeft)) continue;
            auto longer = layout;
            longer.melds.push_back(possible[next]);
            for (const auto& card : possible[next]) std::erase(longer.rest, card);
            lay(longer, next + 1);
        }
    }

    Visit visit;
    std::vector<GinMeld> possible;
};

/** Adds the remaining cards to the opponent's melds. Runs are tried first, because a card that is added to
 * a run can make the next card fit, too. */
GinDefence defendWith(const GinLayout& layout, std::vector<GinMeld> against) {
    GinDefence defence{layout, {}, 0};
    auto left = layout.rest;
    const auto layOne = [&](bool onRuns) {
        for (std::size_t meld = 0; meld < against.size(); ++meld) {
            if (isRun(against[meld]) != onRuns) continue;
            for (const auto& card : left) {
                for (const bool atEnd : {true, false}) {
                    auto longer = against[meld];
                    longer.insert(atEnd ? longer.end() : longer.begin(), card);
                    if (!isGinMeld(longer)) continue;
                    defence.layOffs.push_back({card, static_cast<int>(meld), atEnd});
                    against[meld] = longer;
                    std::erase(left, Card{card});
                    return true;
                }
            }
        }
        return false;
    };
    while (layOne(true) || layOne(false)) {
    }
    defence.deadwood = GinLayout{{}, left}.deadwood();
    return defence;
}

}  // namespace

int ginValue(const Card& card) { return std::min(card.rank(), 10); }

int GinLayout::deadwood() const {
    int sum = 0;
    for (const auto& card : rest) sum += ginValue(card);
    return sum;
}

bool isGinMeld(const GinMeld& meld) { return meld.size() >= 3 && (isRun(meld) || isSet(meld)); }

GinLayout bestLayout(const std::vector<Card>& hand) {
    GinLayout best{{}, hand};
    Layouts{hand, [&](const GinLayout& layout) {
                if (layout.deadwood() < best.deadwood()) best = layout;
            }};
    return best;
}

GinDefence bestDefence(const std::vector<Card>& hand, const std::vector<GinMeld>& against) {
    auto best = defendWith({{}, hand}, against);
    Layouts{hand, [&](const GinLayout& layout) {
                const auto defence = defendWith(layout, against);
                const auto rank = [](const GinDefence& each) {
                    return std::pair{each.deadwood, each.layOffs.size()};
                };
                if (rank(defence) < rank(best)) best = defence;
            }};
    return best;
}

}  // namespace server
