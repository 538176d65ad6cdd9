#pragma once
#include <array>

/** What the server last told of the waiting room; it outlives every panel. */
struct TournamentRoom {
    static constexpr int tierCount = 3;

    /** So many wait for each kind of tournament. */
    static inline std::array<int, tierCount> waitingAmounts{};

    // Who may write
    static inline bool isTournamentChatEnabled = true;
    /** Whoever switched off the chat of tables has none here, either. */
    static inline bool isTournamentChatEffectedFromIsTableChatEnabled = false;
    /** 0 lets everybody write. */
    static inline int tournamentChatDisabledForPlayersBelowWin = 0;

    static bool isOffForUs();
    static bool haveWeTooFewWins();
};
