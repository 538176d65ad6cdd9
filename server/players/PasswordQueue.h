#pragma once
#include <cstddef>
#include <deque>
#include <functional>
#include <map>

namespace server {

class Session;

/** Whatever hashes a password waits here for its turn: each takes a fifth of a second, in which nobody else
 * is served. Between two of them everybody is. */
class PasswordQueue {
public:
    /** Dropped when the login ends before. */
    void add(Session& session, std::function<void()> action);
    /** False: nobody waits. */
    bool runNext();
    /** The session is gone after this call. */
    void forget(const Session& session);

private:
    struct Waiting {
        Session* session;
        std::function<void()> action;
    };
    void sendSomebodyAway();

    std::deque<Waiting> waiting;
    std::map<const Session*, int> asked;  // how often, since somebody has been waiting all the time
};

}  // namespace server
