#pragma once
#include "facades/Vocabulary.h"

/** The middle of a table between games: what we wait for, or the seconds until the game starts. */
class GameStartAnimationPanel : public Control {
public:
    /** Counts down to a game. While an automatic start counts, the texts below wait. */
    void startAnimationsNow(int /*seconds*/, bool /*isAutoStart*/) {}
    void removeAnimation() {}

    /** Delayed, so that the end of a game can be seen first. */
    void becomeVisible(bool /*delayed*/ = false) {}
    void becomeInvisible() {}
    /** Whatever is wished meanwhile. */
    void makeInvisibleForSeconds(double /*seconds*/) {}

    void changeMiddleTextWaitingPlayers() {}
    void changeMiddleTextGameFinished() {}
    void changeMiddleTextNewRoundStarting() {}
    void changeMiddleTextEliminated() {}
    void changeMiddleTextPleaseWait() {}
};
