#pragma once
#include <functional>
#include <optional>

#include "model/Card.h"
#include "model/CardInfo.h"
#include "ui/pieces/GenericPiece.h"

/** A card of Pişti, Gin and Rummy. In Gin and Rummy it follows the finger; in Pişti it only answers taps. */
class GenericCardS : public GenericPiece {
public:
    explicit GenericCardS(bool isSmall = false);

    /** In the player's deck, as the settings say now. */
    void drawCard(const Card& shown);
    Card card;
    /** What the game knows of it; none for a card that is only shown. */
    std::shared_ptr<CardInfo> info;
    const std::shared_ptr<CardInfo>& record() const { return info; }
    const bool isSmall;

    // Marks on the card. The first three take each other's place.
    /** Which meld of the hand the card belongs to. */
    void addCircleBlueRedGreenOverlay(int meld = 0);
    void addRedOverlay();
    void addGreyOverlay();
    void removeOverlay();
    void addOpponentPlayedOverlay();
    void addMyPlayedOverlay();
    void removeMyPlayedOverlay();
    void addJokerOverlay(bool ourSide = false);
    void removeJokerOverlay();

    /** A joker shows the card that it stands for; the joker itself is kept here meanwhile. */
    void jokerTurnsIntoUsedAsCard(const Card& usedAs, bool ourSide = false);
    void jokerTurnsIntoJokerAgain();
    std::optional<Card> jokerCardCache;

    /** Leaves the tilt as it is. */
    static constexpr double sameRotation = -1;
    /** Flies to a place in the parent, instead of wherever it was flying to, and turns upright or to a tilt
     * on the way. Without a delay a hidden card shows at once. */
    void addMoveToTween(double x, double y, double scale = 1, double seconds = 0.5, double delay = 0,
                        std::function<void()> done = {}, std::function<void()> started = {},
                        double rotation = 0);
    void addDelayedVisibilityTween(double seconds = 0.5);

    /** Gin: the glow behind the card that ended the hand. */
    void startFx();
    void removefx();

    /** The tilt that Gin's table chose for the card on the pile; -1 until then. */
    double lastRotation = -1;

    /** Of cards in opened melds, and of small ones. */
    static constexpr double meldTargetScale = 0.65;
    static Size normalSize();
    static constexpr Size sizeInRummy{104, 144};
    static Size smallSize();

private:
    void placeInBox();
    void addPlayedOverlay(Ref<Image>& slot, const engine::TextureRef& picture);
    Ref<Image> addOverlay(const engine::TextureRef& picture);
    void showNextGlow();

    /** The card turns about its middle: the outer layer stands there, the inner one turns. */
    Ref<Container> placementLayer, effectLayer, imageLayer;
    Ref<Image> cardImage, glow;
    Ref<Image> mainOverlay, opponentPlayedOverlay, myPlayedOverlay, jokerOverlay;
    Running moveTween, turnTween, fxLoop;
    std::size_t currentFxId = 0;
};
