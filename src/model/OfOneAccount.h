#pragma once
#include <vector>

/**
 * A room keeps something of the player who is signed in. It says so where it keeps it, and how that is
 * forgotten; this happens when another account signs in on the same device:
 *
 *     static inline double lastRequestTime = 0;
 *     static inline const OfOneAccount pace{[] { lastRequestTime = 0; }};
 */
class OfOneAccount {
public:
    using Forget = void (*)();
    explicit OfOneAccount(Forget forget) { rooms().push_back(forget); }

    /** Another account has signed in. */
    static void forgetAll() {
        for (const Forget forget : rooms()) forget();
    }

private:
    /** Rooms of all sources add themselves before the program begins, in any order. */
    static std::vector<Forget>& rooms() {
        static std::vector<Forget> all;
        return all;
    }
};
