#pragma once

/**
 * Asks successful players to rate the app. The question appears once per installation, when the player leaves
 * a saloon after a win.
 */
class RatingPrompt {
public:
    /** To be called at the end of every game. */
    static void gameEnded(bool haveWeWon);
    /**
     * To be called each time the server confirms that we have left a saloon. It also sends a rating answer
     * that hasn't been sent yet.
     */
    static void saloonLeft();

private:
    static void sendPendingAnswer();
    static bool isGoodMoment(double now);

    static inline bool didWeWonLastGame = false;
    static inline double didWeWonLastGameTime = 0;
    static inline double lastRatePromptTime = 0;
    static inline int checkedIfSentToServerRateAnswerHowManyTimes = 0;
};
