#pragma once

/** Asks a player who does well to rate the app: once an installation, when a saloon is left after a win. */
class RatingPrompt {
public:
    /** At the end of every game. */
    static void gameEnded(bool haveWeWon);
    /** Each time the server confirms that we left a saloon. Also sends an answer that never got out. */
    static void saloonLeft();

private:
    static void sendPendingAnswer();
    static bool isGoodMoment(double now);

    static inline bool didWeWonLastGame = false;
    static inline double didWeWonLastGameTime = 0;
    static inline double lastRatePromptTime = 0;
    static inline int checkedIfSentToServerRateAnswerHowManyTimes = 0;
};
