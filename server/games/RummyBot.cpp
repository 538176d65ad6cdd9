#include "server/games/RummyBot.h"

#include <algorithm>
#include <array>

namespace server {

namespace {

constexpr std::array suits{Card::hearts, Card::diamonds, Card::clubs, Card::spades};
constexpr int highAce = Card::king + 1;

int faceOf(int suit, int rank) { return suit | (rank == highAce ? 1 : rank); }

bool isJoker(const MeldedCard& card) { return card.card.isJoker(); }

}  // namespace

std::vector<Card> RummyBot::jokers() const {
    std::vector<Card> found;
    std::ranges::copy_if(hand, std::back_inserter(found), &Card::isJoker);
    return found;
}

void RummyBot::addSets(std::vector<RummyPlay>& found) const {
    const auto wild = jokers();
    for (int rank = 1; rank <= Card::king; ++rank) {
        RummyPlay play;
        int missing = 0;
        for (const int suit : suits) {
            const auto card = std::ranges::find(hand, suit | rank, &Card::face);
            if (card == hand.end()) {
                missing = suit | rank;
            } else {
                play.cards.push_back(asItself(*card));
            }
        }
        if (play.cards.size() == 2 && !wild.empty()) play.cards.push_back({wild.front(), missing, seat});
        if (play.cards.size() >= 3) found.push_back(std::move(play));
    }
}

void RummyBot::addRuns(std::vector<RummyPlay>& found) const {
    const auto wild = jokers();
    for (const int suit : suits) {
        for (int lowest = 1; lowest < Card::king; ++lowest) {
            RummyPlay play;
            std::size_t plain = 0;
            for (int rank = lowest; rank <= highAce && !(lowest == 1 && rank == highAce); ++rank) {
                const int face = faceOf(suit, rank);
                const auto card = std::ranges::find(hand, face, &Card::face);
                const std::size_t wildUsed = play.cards.size() - plain;
                if (card != hand.end()) {
                    play.cards.push_back(asItself(*card));
                    ++plain;
                } else if (wildUsed < wild.size()) {
                    play.cards.push_back({wild[wildUsed], face, seat});
                } else {
                    break;
                }
                if (play.cards.size() >= 3 && plain >= 2) found.push_back(play);
            }
        }
    }
}

void RummyBot::addLayOffs(std::vector<RummyPlay>& found) const {
    for (std::size_t meld = 0; meld < melds.size(); ++meld) {
        const auto tryCard = [&](const MeldedCard& card) {
            for (const bool inFront : {false, true}) {
                const RummyPlay play{{card}, static_cast<int>(meld), inFront};
                if (!isRummyMeld(extended(melds[meld], play))) continue;
                found.push_back(play);
                return true;
            }
            return false;
        };
        for (const auto& card : hand) {
            if (!card.isJoker()) {
                tryCard(asItself(card));
                continue;
            }
            for (int rank = 1; rank <= Card::king; ++rank) {
                for (const int suit : suits) tryCard({card, suit | rank, seat});
            }
        }
    }
}

int RummyBot::pointsFor(const RummyPlay& play) const {
    const auto own = static_cast<std::size_t>(seat);
    const bool isNew = play.meld == RummyPlay::newMeld;
    const auto before = isNew ? RummyMeld{} : melds[static_cast<std::size_t>(play.meld)];
    return pointsIn(extended(before, play))[own] - (isNew ? 0 : pointsIn(before)[own]);
}

std::vector<RummyPlay> RummyBot::plays() const {
    std::vector<RummyPlay> found;
    addSets(found);
    addRuns(found);
    addLayOffs(found);
    return found;
}

std::optional<RummyPlay> RummyBot::bestPlay(int withSet) const {
    // The value of a play is reduced by this number for each joker, because the joker could
    // also be used in other melds.
    constexpr int jokerIsKeptFor = 12;
    std::optional<RummyPlay> best;
    int most = 0;
    for (auto& play : plays()) {
        const auto has = [&](const MeldedCard& card) { return card.card.set == withSet; };
        if (withSet != anyCard && std::ranges::none_of(play.cards, has)) continue;
        const auto wild = static_cast<int>(std::ranges::count_if(play.cards, isJoker));
        const int value = pointsFor(play) - jokerIsKeptFor * wild;
        if (best && value <= most) continue;
        most = value;
        best = std::move(play);
    }
    return best;
}

void RummyBot::lay(const RummyPlay& play) {
    if (play.meld == RummyPlay::newMeld) {
        melds.push_back(play.cards);
    } else {
        auto& meld = melds[static_cast<std::size_t>(play.meld)];
        meld = extended(meld, play);
    }
    for (const auto& card : play.cards) std::erase(hand, card.card);
}

/** The points of all cards that can be laid, minus half of the points of the remaining cards. It is only
 * half, because some of these cards will be laid later. */
int RummyBot::worth() const {
    RummyBot thought = *this;
    int points = 0;
    while (const auto play = thought.choosePlay()) {
        points += thought.pointsFor(*play);
        thought.lay(*play);
    }
    int rest = 0;
    for (const auto& card : thought.hand) rest += rummyPenalty(card);
    return points - rest / 2;
}

RummyBot::Take RummyBot::chooseTake(const std::vector<Card>& pile) const {
    constexpr int cardOfTheStock = 5;
    Take best;
    int most = worth() + cardOfTheStock;
    RummyBot thought = *this;
    for (std::size_t count = 1; count <= pile.size(); ++count) {
        const auto& chosen = pile[pile.size() - count];
        thought.hand.push_back(chosen);
        const auto play = thought.bestPlay(chosen.set);
        if (!play) continue;
        RummyBot after = thought;
        after.lay(*play);
        const int value = thought.pointsFor(*play) + after.worth();
        if (value <= most) continue;
        most = value;
        best = {count, play};
    }
    return best;
}

Card RummyBot::chooseDiscard() const {
    const auto keep = [&](const Card& card) {
        constexpr int perPartner = 5;
        if (card.isJoker()) return 100;
        const auto isPartner = [&](const Card& other) {
            if (other == card || other.isJoker()) return false;
            return other.rank() == card.rank() ||
                   (other.suit() == card.suit() && std::abs(other.rank() - card.rank()) <= 2);
        };
        return perPartner * static_cast<int>(std::ranges::count_if(hand, isPartner)) - rummyPenalty(card);
    };
    return *std::ranges::min_element(hand, {}, keep);
}

}  // namespace server
