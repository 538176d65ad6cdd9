#pragma once
#include "results/Earnings.h"

class LevelProgress;

/** One player on a result panel, with the gold that the seat won. The panel adds what else there is to tell.
 */
class ResultRow : public Control {
public:
    /** Where its parts stand, in design units: 101 tells points, and has the room of the hand that Okey
     * shows. */
    struct Form {
        double height;
        Rectangle avatarFrame;
        double avatarSide;
        double nameLeft, nameWidth, ribbonMiddle, coinLeft, earningsLeft, progressLeft;
    };
    static const Form aboveHand, withPoints;

    ResultRow(std::shared_ptr<Player> player, Earnings earnings, const Form& form);

    /** Round the whole row. */
    void addFrame();
    /** "Winner", and the like, in the player's language. */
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
