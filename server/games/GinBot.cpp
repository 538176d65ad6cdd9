#include "server/games/GinBot.h"

#include <algorithm>

namespace server::GinBot {

std::optional<Finish> findFinish(const std::vector<Card>& hand, int limit) {
    const auto whole = bestLayout(hand);
    if (whole.rest.empty()) {
        const auto isLong = [](const GinMeld& meld) { return meld.size() > 3; };
        return Finish{std::ranges::find_if(whole.melds, isLong)->back(), whole};
    }
    std::optional<Finish> best;
    for (const auto& dropped : hand) {
        auto others = hand;
        std::erase(others, dropped);
        auto layout = bestLayout(others);
        if (layout.deadwood() > limit || (best && layout.deadwood() >= best->layout.deadwood())) continue;
        best = Finish{dropped, std::move(layout)};
    }
    return best;
}

bool wants(const std::vector<Card>& hand, const Card& offered, int limit) {
    auto cards = hand;
    cards.push_back(offered);
    if (findFinish(cards, limit)) return true;
    const auto layout = bestLayout(cards);
    if (std::ranges::find(layout.rest, offered) != layout.rest.end()) return false;
    const auto dropped = std::ranges::max(layout.rest, {}, ginValue);
    return layout.deadwood() - ginValue(dropped) < bestLayout(hand).deadwood();
}

Card chooseDiscard(const std::vector<Card>& hand) {
    const auto rest = bestLayout(hand).rest;
    const auto keep = [&](const Card& card) {
        constexpr int perPartner = 3;
        const auto isPartner = [&](const Card& other) {
            const int apart = std::abs(other.rank() - card.rank());
            return other != card && (apart == 0 || (other.suit() == card.suit() && apart <= 2));
        };
        return perPartner * static_cast<int>(std::ranges::count_if(rest, isPartner)) - ginValue(card);
    };
    return *std::ranges::min_element(rest, {}, keep);
}

}  // namespace server::GinBot
