#pragma once

/**
 * Asks successful players to rate the app. The question appears once per installation, when the player leaves
 * a saloon after a win.
 */
class RatingPrompt {
public:
    /** Stores the result of the game that has just ended. The player is asked to rate the app only if the
     * last game was won. */
    static void gameEnded(bool haveWeWon);
    /** Called each time the server confirms that we have left a saloon. Asks the player to rate the app if
     * all conditions are met. An earlier answer that hasn't been sent to the server yet is sent first. */
    static void saloonLeft();

private:
    static void sendPendingAnswer();
    static bool isGoodMoment(double now);

    static inline bool didWeWonLastGame = false;
    static inline double didWeWonLastGameTime = 0;
    static inline double lastRatePromptTime = 0;
    static inline int checkedIfSentToServerRateAnswerHowManyTimes = 0;
};
