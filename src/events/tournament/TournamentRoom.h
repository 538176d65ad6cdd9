#pragma once
#include <array>

/** The waiting room for tournaments, as the server last reported it. The data is kept when the panel is
 * closed. */
struct TournamentRoom {
    static constexpr int tierCount = 3;

    /** The number of players who are waiting for each kind of tournament. */
    static inline std::array<int, tierCount> waitingAmounts{};

    /** False if the server has switched off the chat in the waiting room. */
    static inline bool isTournamentChatEnabled = true;
    /** Whether the setting that switches off the chat at tables also switches off the chat in the waiting
     * room. */
    static inline bool isTournamentChatEffectedFromIsTableChatEnabled = false;
    /** The number of wins that a player needs to write in the chat. 0 lets everybody write. */
    static inline int tournamentChatDisabledForPlayersBelowWin = 0;

    static bool isOffForUs();
    static bool haveWeTooFewWins();
};
