#pragma once
#include <functional>
#include <optional>

#include "model/Card.h"
#include "model/CardInfo.h"
#include "ui/pieces/GenericPiece.h"

/** A card of Pişti, Gin Rummy and Rummy 500. In Pişti, players can only tap a card. In the other two games,
 * they can also drag it. */
class GenericCardS : public GenericPiece {
public:
    explicit GenericCardS(bool isSmall = false);

    /** Shows this card in the deck that the player has chosen in the settings. */
    void drawCard(const Card& shown);
    Card card;
    /** The card's data in the running game, or null for a card that is only shown. */
    std::shared_ptr<CardInfo> info;
    const std::shared_ptr<CardInfo>& record() const { return info; }
    const bool isSmall;

    // The following functions draw marks on the card or remove them. A card has at most one of these three
    // marks at a time: the coloured circle, the red mark or the grey mark.

    /** Draws a circle whose colour shows to which meld of the hand the card belongs. */
    void addCircleBlueRedGreenOverlay(int meld = 0);
    void addRedOverlay();
    void addGreyOverlay();
    void removeOverlay();
    void addOpponentPlayedOverlay();
    void addMyPlayedOverlay();
    void removeMyPlayedOverlay();
    void addJokerOverlay(bool ourSide = false);
    void removeJokerOverlay();

    /** Shows a joker as the card that it replaces in a meld. */
    void jokerTurnsIntoUsedAsCard(const Card& usedAs, bool ourSide = false);
    void jokerTurnsIntoJokerAgain();
    /** The joker itself, while it is shown as another card. */
    std::optional<Card> jokerCardCache;

    /** Pass this as `rotation` to `addMoveToTween()` to keep the card's current rotation. */
    static constexpr double sameRotation = -1;
    /** Moves the card to a place in its parent and turns it to `rotation`. An earlier movement is cancelled.
     * Without a delay, a hidden card becomes visible at once. */
    void addMoveToTween(double x, double y, double scale = 1, double seconds = 0.5, double delay = 0,
                        std::function<void()> done = {}, std::function<void()> started = {},
                        double rotation = 0);
    void addDelayedVisibilityTween(double seconds = 0.5);

    /** Starts the glow behind the card that ended a hand of Gin Rummy. */
    void startFx();
    void removefx();

    /** The rotation of the card on the discards of Gin Rummy, or -1 if the table hasn't chosen one yet. */
    double lastRotation = -1;

    /** The scale of cards in opened melds and of small cards. */
    static constexpr double meldTargetScale = 0.65;
    static Size normalSize();
    static constexpr Size sizeInRummy{104, 144};
    static Size smallSize();

private:
    void placeInBox();
    void addPlayedOverlay(Ref<Image>& slot, const engine::TextureRef& picture);
    Ref<Image> addOverlay(const engine::TextureRef& picture);
    void showNextGlow();

    /** `placementLayer` is in the middle of the card and contains the other two. `imageLayer` turns
     * about this middle. */
    Ref<Container> placementLayer, effectLayer, imageLayer;
    Ref<Image> cardImage, glow;
    Ref<Image> mainOverlay, opponentPlayedOverlay, myPlayedOverlay, jokerOverlay;
    Running moveTween, turnTween, fxLoop;
    std::size_t currentFxId = 0;
};
