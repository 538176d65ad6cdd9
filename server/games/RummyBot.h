#pragma once
#include <optional>

#include "server/games/RummyMelds.h"

namespace server {

/** How a house player thinks about a hand of Rummy 500. It knows no more than a person would. */
class RummyBot {
public:
    RummyBot(std::vector<Card> hand, std::vector<RummyMeld> melds, int seat)
        : hand(std::move(hand)), melds(std::move(melds)), seat(seat) {}

    struct Take {
        std::size_t count = 0;  // cards off the pile; 0: one of the stock
        std::optional<RummyPlay> play;
    };
    Take chooseTake(const std::vector<Card>& pile) const;
    /** What brings most at once; nothing when no card can be laid. */
    std::optional<RummyPlay> choosePlay() const { return bestPlay(anyCard); }
    Card chooseDiscard() const;

private:
    static constexpr int anyCard = -1;

    std::optional<RummyPlay> bestPlay(int withSet) const;
    std::vector<RummyPlay> plays() const;
    void addSets(std::vector<RummyPlay>& found) const;
    void addRuns(std::vector<RummyPlay>& found) const;
    void addLayOffs(std::vector<RummyPlay>& found) const;
    int pointsFor(const RummyPlay& play) const;
    /** Lays the cards in thought. */
    void lay(const RummyPlay& play);
    int worth() const;

    MeldedCard asItself(const Card& card) const { return {card, card.face, seat}; }
    std::vector<Card> jokers() const;

    std::vector<Card> hand;
    std::vector<RummyMeld> melds;
    int seat;
};

}  // namespace server
