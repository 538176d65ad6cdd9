#pragma once
#include <vector>

/**
 * Clears data of the signed-in player when another account signs in on the same device. Each class with such
 * data creates an `OfOneAccount` next to the data and passes a function that clears them:
 *
 *     static inline double lastRequestTime = 0;
 *     static inline const OfOneAccount pace{[] { lastRequestTime = 0; }};
 */
class OfOneAccount {
public:
    using Forget = void (*)();
    explicit OfOneAccount(Forget forget) { registered().push_back(forget); }

    /** Called when another account has signed in. */
    static void forgetAll() {
        for (const Forget forget : registered()) forget();
    }

private:
    /** The functions that clear the data. Static objects register them before main() starts, in any order,
     * so this list is created when it is first used. */
    static std::vector<Forget>& registered() {
        static std::vector<Forget> all;
        return all;
    }
};
