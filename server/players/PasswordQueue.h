#pragma once
#include <cstddef>
#include <deque>
#include <functional>
#include <map>

namespace server {

class Session;

/** Actions that hash a password wait here for their turn. Each one blocks the whole server for a fifth of a
 * second. Between two of them, the server handles everything else. */
class PasswordQueue {
public:
    /** Adds an action, which is dropped if the session ends before its turn. */
    void add(Session& session, std::function<void()> action);
    /** Runs the next action. Returns false if none is waiting. */
    bool runNext();
    /** Drops all actions of this session, which is about to be destroyed. */
    void forget(const Session& session);

private:
    struct Waiting {
        Session* session;
        std::function<void()> action;
    };
    void sendSomebodyAway();

    std::deque<Waiting> waiting;
    std::map<const Session*, int> asked;  // the number of requests since the queue was last empty
};

}  // namespace server
