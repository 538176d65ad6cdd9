#pragma once
#include <string>

#include "facades/Vocabulary.h"

/**
 * The middle of a table between games: what we wait for, or the seconds until the game starts. The table
 * decides which; this panel keeps the time, and sends `Event::complete` when it is over without a game. Then
 * the last text is there again, unless the table has another.
 */
class GameStartAnimationPanel : public Control {
public:
    GameStartAnimationPanel();

    /** Counts down to a game. While an automatic start counts, the texts below wait. */
    void startAnimationsNow(int seconds, bool isAutoStart);
    void removeAnimation();
    /** We sit down at another table: nothing of the last one goes on. */
    void forgetLastTable();

    /** Delayed, so that the end of a game can be seen first; what is already on its way keeps its time. */
    void becomeVisible(bool delayed = false);
    void becomeVisibleNow();
    void becomeInvisible();
    /** Whatever is wished meanwhile, and until the last of several such times is over. */
    void makeInvisibleForSeconds(double seconds);
    /** Such a time runs: the table shows how the game ended. */
    bool isHeldBack() const { return runningHidings > 0; }

    void changeMiddleTextWaitingPlayers() { showStatus("WaitingPl2"); }
    void changeMiddleTextGameFinished() { showStatus("GameFinished"); }
    void changeMiddleTextNewRoundStarting() { showStatus("NewRound"); }
    void changeMiddleTextEliminated() { showStatus("Eliminated"); }
    void changeMiddleTextPleaseWait() { showStatus("PleaseW"); }

protected:
    void initialize() override;

private:
    void showStatus(const char* key);
    void followLanguage();
    void refreshNow();
    void endCountdown();
    void showNumber(int seconds);
    void blink();
    void refreshVisibility() { setVisible(visibility && runningHidings == 0); }

    Ref<Image> currentImage;
    Ref<Control> informationPanel;
    Ref<Image> informationPanelGround;
    Ref<Label> informationPanelLabel;
    std::string statusKey;
    bool isGroundLit = false;

    Running tick, pendingShow;
    double targetTime = 0;
    bool isAutoStartTicking = false;
    bool visibility = true;
    int runningHidings = 0;
};
