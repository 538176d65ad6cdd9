#pragma once
#include <string>
#include <vector>

#include "server/events/Event.h"

namespace server {

class World;

/** Seven days of rewards, each better than the last. Who misses a day begins again. */
class LoginCalendar : public Event {
public:
    explicit LoginCalendar(World& world);

    void welcome(Player& player) override;
    void timeMoved(Player& player) override { tellState(player, opensByItself); }
    void forget(const Player& player) override;

    /** Whether a login shows players what waits for them. */
    bool opensByItself;

private:
    struct Card {
        std::string owner;
        int received = 0;       // the last day
        double receivedOn = 0;  // counted since 1970
    };
    static constexpr int none = -1;

    Card& cardOf(const Player& player);
    /** The day that can be claimed now; a new round begins where it is due. */
    int claimableOn(Card& card) const;
    void claim(Player& player);
    void tellState(Player& player, bool mayOpen);

    World& world;
    std::vector<Card> cards;
};

}  // namespace server
