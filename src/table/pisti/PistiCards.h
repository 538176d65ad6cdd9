#pragma once
#include <array>
#include <functional>

#include "model/PistiDeal.h"
#include "table/pisti/TurnHalo.h"
#include "ui/pieces/GenericCardS.h"

/**
 * The cards on Pişti's table: our hand, the others' backs at their badges, and the pile, which flies to
 * whoever takes it. Knows where the badges are and no rule.
 */
class PistiCards : public Container {
public:
    static constexpr std::size_t places = 4;
    enum Place : std::size_t { ours, left, top, right };

    /** A card of our hand is told when the finger comes down on it. */
    explicit PistiCards(std::function<void(const Card&)> touched);

    /** Puts everything to its place around the badges; captured cards fly on. */
    void placeAround(const std::array<Rectangle, places>& badges, double stageHeight);

    /** What the pile may cover. */
    Rectangle pileRoom() const;

    void showHand(const PistiDeal::Cards& hand);
    /** It is our turn. */
    void lightHand(bool isLit);
    void showBacks(Place place, std::size_t count);

    void layPile(const PistiDeal::Cards& cards);
    void clearPile();
    /** From our hand, or from the badge of whoever plays it. */
    void play(const Card& card, Place from);
    /** Once the played card has landed, all of the pile flies there. */
    void capture(Place taker);

private:
    using CardWidget = Ref<GenericCardS>;
    static constexpr std::size_t handSize = 4;

    CardWidget addToPile(const Card& card, Point start);
    Point slotPlace(std::size_t slot) const;
    /** Where a card lies behind a badge's middle. */
    Point behindBadge(Place place) const;
    void placeHand();
    void dealHand();
    void placeBacks();

    std::array<Rectangle, places> badges;
    double handTop = 0;
    /** For the upper left corners of the pile's cards. */
    Rectangle pileBox;

    Ref<TurnHalo> handLight;
    std::array<CardWidget, handSize> hand;
    std::size_t cardsInHand = handSize;
    std::array<std::array<CardWidget, handSize>, places> backs;
    /** Also holds what flies away. */
    Ref<Container> pileLayer;
    std::vector<CardWidget> pile;
};
