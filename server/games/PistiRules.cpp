#include "server/games/PistiRules.h"

namespace server {

int PistiRules::pointsOf(const Card& card) {
    constexpr int ace = 1;
    if (card.rank() == Card::jack || card.rank() == ace) return 1;
    if (card.suit() == Card::clubs && card.rank() == 2) return 2;
    if (card.suit() == Card::diamonds && card.rank() == 10) return 3;
    return 0;
}

bool PistiRules::takes(const Card& card, const std::vector<Card>& pile) {
    return !pile.empty() && (card.rank() == Card::jack || card.rank() == pile.back().rank());
}

int PistiRules::pistisOf(const Card& card, const std::vector<Card>& pile) {
    if (pile.size() != 1 || card.rank() != pile.back().rank()) return 0;
    return card.rank() == Card::jack ? 2 : 1;
}

}  // namespace server
