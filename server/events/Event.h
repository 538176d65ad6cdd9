#pragma once

namespace server {

struct Player;

/** A reason to come back tomorrow. Each keeps its own state, and is a member of Events, which calls it. */
class Event {
public:
    Event() = default;
    Event(const Event&) = delete;
    Event& operator=(const Event&) = delete;
    virtual ~Event() = default;

    /** At the end of every login. */
    virtual void welcome(Player&) {}
    /** A day has begun, or the clock jumped: whoever is signed in gets anew what depends on the time. */
    virtual void timeMoved(Player&) {}
    /** A game has ended. House players take part as well. */
    virtual void gamePlayed(Player&, bool /*won*/, int /*gold*/) {}
    /** The account is gone. */
    virtual void forget(const Player&) {}
};

}  // namespace server
