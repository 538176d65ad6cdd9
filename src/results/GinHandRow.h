#pragma once
#include "model/GameEndings.h"
#include "ui/pieces/GenericCardS.h"

/** One hand on the result panel of Gin: its melds, and its deadwood, which a border marks. */
class GinHandRow {
public:
    using Cards = std::vector<Ref<GenericCardS>>;
    enum class Side { top, bottom };

    /** Puts all cards outside the window and hides the border. `flyIn` shows them. */
    GinHandRow(Container& borders, Container& cards, const GinGameEnding::Hand& hand, Side side);

    /** All cards of the hand: first the melds, then the deadwood. */
    Cards all() const;
    /** Lets the card with this index in `all()` fly to its place. */
    void flyIn(std::size_t index);

    /** Removes the card with this face from the deadwood and returns it, or null if the deadwood doesn't
     * contain it. */
    Ref<GenericCardS> takeFromDeadwood(const Card& face);
    bool hasMeld(int index) const { return index >= 0 && std::size_t(index) < melds.size(); }
    void addToMeld(int index, const Ref<GenericCardS>& card, bool isAtEnd);
    /** Lets every card fly to its place. `step` is the distance between two cards, as a share of a card's
     * width. */
    void arrange(double step);

    /** The middle of the deadwood border, where the deadwood points appear. */
    Point middleOfBorder() const;

    static constexpr double usualStep = 0.5;

private:
    Ref<GenericCardS> newCard(Container& layer, const Card& card) const;
    /** The place of each card in `all()`. */
    std::vector<Point> places(double step) const;
    Point borderPlace(const std::vector<Point>& places) const;

    const Side side;
    std::vector<Cards> melds;
    Cards deadwood;
    Ref<Container> border;
};
