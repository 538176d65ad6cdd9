#pragma once

namespace server {

struct Player;

/** The base class of everything that gives players a reason to return, for example quests and the league.
 * Each event keeps its own state. `Events` owns all of them and calls their functions. */
class Event {
public:
    Event() = default;
    Event(const Event&) = delete;
    Event& operator=(const Event&) = delete;
    virtual ~Event() = default;

    /** Called whenever a player signs in, after the server has sent the account data. */
    virtual void welcome(Player&) {}
    /** Called for each signed-in player when a new day begins or the clock was changed. Sends everything
     * that depends on the time again. */
    virtual void timeMoved(Player&) {}
    /** Called for each player who has finished a game, including computer players. */
    virtual void gamePlayed(Player&, bool /*won*/, int /*gold*/) {}
    /** Called when the player's account is deleted. */
    virtual void forget(const Player&) {}
};

}  // namespace server
