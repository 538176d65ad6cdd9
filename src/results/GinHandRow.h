#pragma once
#include "model/GameEndings.h"
#include "ui/pieces/GenericCardS.h"

/** One hand on Gin's result: its melds, and its deadwood behind a border. */
class GinHandRow {
public:
    using Cards = std::vector<Ref<GenericCardS>>;
    enum class Side { top, bottom };

    /** The cards wait off the stage, the border is hidden. */
    GinHandRow(Container& borders, Container& cards, const GinGameEnding::Hand& hand, Side side);

    /** Melds first. */
    Cards all() const;
    /** The card of that place among all. */
    void flyIn(std::size_t index);

    /** Hands the deadwood card with that face over, if it is there. */
    Ref<GenericCardS> takeFromDeadwood(const Card& face);
    bool hasMeld(int index) const { return index >= 0 && std::size_t(index) < melds.size(); }
    void addToMeld(int index, const Ref<GenericCardS>& card, bool isAtEnd);
    /** Every card flies to its place; a step is the part of a card that the next one leaves free. */
    void arrange(double step);

    /** Where the deadwood is counted. */
    Point middleOfBorder() const;

    static constexpr double usualStep = 0.5;

private:
    Ref<GenericCardS> newCard(Container& layer, const Card& card) const;
    /** Where each of all cards rests. */
    std::vector<Point> places(double step) const;
    Point borderPlace(const std::vector<Point>& places) const;

    const Side side;
    std::vector<Cards> melds;
    Cards deadwood;
    Ref<Container> border;
};
