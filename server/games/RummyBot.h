#pragma once
#include <optional>

#include "server/games/RummyMelds.h"

namespace server {

/** Decides about the moves of a computer player in Rummy 500. The decisions use only cards that a
 * person at this seat could see. */
class RummyBot {
public:
    RummyBot(std::vector<Card> hand, std::vector<RummyMeld> melds, int seat)
        : hand(std::move(hand)), melds(std::move(melds)), seat(seat) {}

    struct Take {
        std::size_t count = 0;  // cards from the discard pile; 0: one card from the stock
        std::optional<RummyPlay> play;
    };
    Take chooseTake(const std::vector<Card>& pile) const;
    /** The cards that bring the most points if they are laid now, or nothing if no card can be laid. */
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
    /** Lays the cards only in this object, in order to plan the next moves. */
    void lay(const RummyPlay& play);
    int worth() const;

    MeldedCard asItself(const Card& card) const { return {card, card.face, seat}; }
    std::vector<Card> jokers() const;

    std::vector<Card> hand;
    std::vector<RummyMeld> melds;
    int seat;
};

}  // namespace server
