#pragma once
#include <string>

#include "facades/Vocabulary.h"

/**
 * The panel in the middle of a table between games. It shows a status text, or counts down the seconds until
 * the next game; the table decides which. If the countdown ends without a game, the panel sends
 * `Event::complete` and shows its last text again, unless the table sets another one.
 */
class GameStartAnimationPanel : public Control {
public:
    GameStartAnimationPanel();

    /** Counts down to a game.
     * During the countdown of an automatic start, the functions for status texts do nothing. */
    void startAnimationsNow(int seconds, bool isAutoStart);
    void removeAnimation();
    /** Called when we sit down at another table. Removes the countdown and the text of the previous table. */
    void forgetLastTable();

    /** Shows the panel. With `delayed` there is a pause first, in which the players can see how the game
     * ended. Further calls don't change a pause that has already begun. */
    void becomeVisible(bool delayed = false);
    void becomeVisibleNow();
    void becomeInvisible();
    /** Hides the panel for this time, even if becomeVisible() is called meanwhile. If the times of several
     * calls overlap, the panel stays hidden until all of them have ended. */
    void makeInvisibleForSeconds(double seconds);
    /** Whether makeInvisibleForSeconds() hides the panel now.
     * Meanwhile the table shows how the game ended. */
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
