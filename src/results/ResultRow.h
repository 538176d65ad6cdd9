#pragma once
#include <cstdint>
#include <memory>

#include "facades/Vocabulary.h"

class LevelProgress;
class Player;

/** Gold that a seat won, of which a part may be a bonus. */
struct Earnings {
    /** Splits off the bonus, unless the sum is so large that it is shown whole. */
    static Earnings withBonus(std::int64_t sum, std::int64_t bonus);
    /** "1.000 + 500" */
    std::string text() const;

    // Wide, since a sum may lie at one end of the server's range and the bonus at the other.
    std::int64_t base = 0, bonus = 0;
};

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
    void addEarnings();

    std::shared_ptr<Player> player;
    Earnings earnings;
    const Form& form;
};
