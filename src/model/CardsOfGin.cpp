#include "model/CardsOfGin.h"

#include <algorithm>

namespace {
constexpr int handSize = 10;
}

void CardsOfGin::findMelds(Look look) {
    std::vector<Card> cards;
    for (const Record& record : inArea(CardInfo::areaHAND))
        if (!record->card.closedCard) cards.push_back(record->card);  // the drawn card isn't known at once
    std::vector<int> asked{static_cast<int>(look)};
    for (const Card& card : cards) asked.push_back(card.setIndex);
    if (std::exchange(searched, asked) == asked) return;  // much is drawn anew that leaves the hand alone
    checker = {};
    if (!cards.empty()) checker.isCompletedPreloader(cards, handSize, look == Look::asItLies);
}

int CardsOfGin::meldOf(const Card& card) const {
    const auto holds = [&](const std::vector<Card>& meld) {
        return std::ranges::find(meld, card.setIndex, &Card::setIndex) != meld.end();
    };
    const auto found = std::ranges::find_if(checker.meldsFinal, holds);
    return found == checker.meldsFinal.end() ? -1 : static_cast<int>(found - checker.meldsFinal.begin());
}

void CardsOfGin::moveCurrentMeldsToLeftSide(Rest rest) {
    if (rest == Rest::byRank) sortHand(Order::byRank);
    Cards melded;
    for (const auto& meld : checker.meldsFinal)
        for (const Card& card : meld)
            if (const Record record = withSet(card.setIndex)) melded.push_back(record);
    putFirst(melded);
}

void CardsOfGin::clear() {
    CardsInPlay::clear();
    checker = {};
    searched.clear();
}
