#pragma once
#include <array>
#include <functional>

#include "model/PistiDeal.h"
#include "table/pisti/TurnHalo.h"
#include "ui/pieces/GenericCardS.h"

/**
 * Draws the cards on the Pişti table: our hand, the face-down cards of the other players, and the pile, which
 * flies to the player who takes it. This class contains no rules of the game.
 */
class PistiCards : public Container {
public:
    static constexpr std::size_t places = 4;
    enum Place : std::size_t { ours, left, top, right };

    /** `touched` is called as soon as the player touches a card of our hand. */
    explicit PistiCards(std::function<void(const Card&)> touched);

    /** Moves all cards to their places around the badges. Captured cards that are still flying aren't
     * stopped. */
    void placeAround(const std::array<Rectangle, places>& badges, double stageHeight);

    /** The area that the cards of the pile may cover. */
    Rectangle pileRoom() const;

    void showHand(const PistiDeal::Cards& hand);
    /** Turns the light behind our hand on or off. The light means that it is our turn. */
    void lightHand(bool isLit);
    void showBacks(Place place, std::size_t count);

    void layPile(const PistiDeal::Cards& cards);
    void clearPile();
    /** Lets the card fly to the pile, from our hand or from the badge of the player who plays it. */
    void play(const Card& card, Place from);
    /** Lets the whole pile fly to the player who takes it, after the played card has landed. */
    void capture(Place taker);

private:
    using CardWidget = Ref<GenericCardS>;
    static constexpr std::size_t handSize = 4;

    CardWidget addToPile(const Card& card, Point start);
    Point slotPlace(std::size_t slot) const;
    /** The place of a card that is centred behind this badge. */
    Point behindBadge(Place place) const;
    void placeHand();
    void dealHand();
    void placeBacks();

    std::array<Rectangle, places> badges;
    double handTop = 0;
    /** The area for the upper left corners of the pile's cards. */
    Rectangle pileBox;

    Ref<TurnHalo> handLight;
    std::array<CardWidget, handSize> hand;
    std::size_t cardsInHand = handSize;
    std::array<std::array<CardWidget, handSize>, places> backs;
    /** Contains the pile, and captured cards while they fly away. */
    Ref<Container> pileLayer;
    std::vector<CardWidget> pile;
};
