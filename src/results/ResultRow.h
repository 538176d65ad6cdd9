#pragma once
#include "results/Earnings.h"

class LevelProgress;

/**
 * A row of a result panel. It shows one player and the gold that their seat has won or lost. The
 * panel can add further parts, such as points.
 */
class ResultRow : public Control {
public:
    /**
     * The places of a row's parts, in design units. Rows of 101 are higher than rows of Okey, because the
     * panel of Okey also needs room for the winner's tiles.
     */
    struct Form {
        double height;
        Rectangle avatarFrame;
        double avatarSide;
        double nameLeft, nameWidth, ribbonMiddle, coinLeft, earningsLeft, progressLeft;
    };
    static const Form aboveHand, withPoints;

    ResultRow(std::shared_ptr<Player> player, Earnings earnings, const Form& form);

    /** Draws a golden frame around the whole row. */
    void addFrame();
    /** Adds a ribbon with a word such as "Winner". The picture contains the word in the player's language. */
    void addRibbon(const engine::TextureRef& picture);
    void addPoints(int points, Color color);
    Ref<LevelProgress> addLevelProgress();

protected:
    void initialize() override;

private:
    void addPlayer();

    std::shared_ptr<Player> player;
    Earnings earnings;
    const Form& form;
};
