#pragma once
#include <deque>
#include <functional>
#include <optional>
#include <stop_token>

#include "server/World.h"
#include "server/links/Sessions.h"

namespace server {

/**
 * The local game server: one edition on one port of this machine.
 *
 * The owner calls poll() again and again, always from the same thread. To read the code, start with World for
 * the rules and with Sessions for the connections.
 */
class Server : private SessionsOwner {
public:
    /** An autonomous server runs the games and answers all requests. A scripted server only numbers its
     * packets and answers pings. A test sends everything else. */
    enum class Mode { autonomous, scripted };

    struct Options {
        Edition edition = Edition::okey;
        int port = 0;  // 0: any free port
        Mode mode = Mode::autonomous;
        Clock clock = Clock::Kind::stepped;
        unsigned seed = 1;
    };
    /** Means the newest connection if it is passed in place of a player index. */
    static constexpr int latest = -1;

    /** The file in which the server keeps its data, and the function that receives messages for the person
     * who runs the server. */
    struct Home {
        std::filesystem::path file;  // empty: no data is kept after the server ends
        Wire::News news = [](const std::string&) {};
    };

    explicit Server(const Options& options, const Home& home = {{}, [](const std::string&) {}});

    int port() const { return sessions.port(); }
    /** Handles everything that is due now: timers, new connections and packets. Never waits. */
    void poll();
    void advance(double milliseconds);
    /** Moves the clock forward like advance(), but doesn't disconnect clients for their silence, and informs
     * all players about events that depend on the time. If more than a minute is skipped, each timer that is
     * due runs only once. */
    void skip(double milliseconds);
    /** Serves clients until a stop is requested. Blocks the calling thread, and needs a wall clock. */
    void run(const std::stop_token& stop);

    const std::vector<std::string>& protocolErrors() const { return wire.journal.protocolErrors(); }
    std::string trace() const { return wire.journal.described(); }

    // With these functions, a test sends and receives packets itself, in place of the server's rules.
    void send(int who, const Message& message);
    /** The next packet that a client has sent, if there is one. Pings, log lines and the choice of a
     * language are left out. */
    std::optional<Request> nextRequest();
    /** Receives each request before the rules do. If the function returns true, the rules
     * ignore the request. */
    std::function<bool(Session&, const Request&)> takesFirst;

    // With these functions, tests and commands cause faults such as a lost connection. More faults can be
    // set with faults().
    void drop(int who);
    void mute(int who, double milliseconds);
    void deafen(int who, double milliseconds);
    void sendAgain(int who, int code);
    void refuseConnections(double milliseconds) { sessions.refuseConnections(milliseconds); }
    void ban(int who, const std::string& reason);
    Faults& faults() { return wire.faults; }

    World& world() { return rules; }
    Clock& clock() { return wire.clock; }
    /** Throws if this player isn't signed in. */
    Session& session(int who);
    Player& player(int who);

    void addHandles(std::vector<pollfd>& watched) const { sessions.addHandles(watched); }

private:
    void answer(Session& session, const Request& request) override;
    void linkLost(Session& session) override;
    void linkBack(Session& session) override;
    void ended(Session& session) override;

    Mode mode;
    Wire wire;
    // `sessions` opens the port, and `rules` opens the data file. `sessions` is declared first, so that a
    // second server on the same port fails before it opens the data file of the first server.
    Sessions sessions;
    World rules;
    std::deque<Request> heard;
};

}  // namespace server
