#pragma once
#include <string>
#include <vector>

#include "server/events/Event.h"

namespace server {

class World;

/** Rewards for signing in on seven days in a row. A player who misses a day begins
 * again with the first reward. */
class LoginCalendar : public Event {
public:
    explicit LoginCalendar(World& world);

    void welcome(Player& player) override;
    void timeMoved(Player& player) override { tellState(player, opensByItself); }
    void forget(const Player& player) override;

    /** Whether the client opens the calendar after a login if a reward is waiting for the player. */
    bool opensByItself;

private:
    struct Card {
        std::string owner;
        int received = 0;       // the day (1 to 7) of the last claimed reward
        double receivedOn = 0;  // the date of the last claim, in days since 1970
    };
    static constexpr int none = -1;

    Card& cardOf(const Player& player);
    /** The day (1 to 7) whose reward can be claimed now, or `none`. Begins again with day 1 if the player
     * has missed a day or has received all rewards. */
    int claimableOn(Card& card) const;
    void claim(Player& player);
    void tellState(Player& player, bool mayOpen);

    World& world;
    std::vector<Card> cards;
};

}  // namespace server
