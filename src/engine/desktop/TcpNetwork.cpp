#include "engine/desktop/TcpNetwork.h"

#include <fcntl.h>
#include <netdb.h>
#include <netinet/tcp.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <atomic>
#include <thread>

#include "engine/time/Clock.h"

namespace engine {
namespace {

/**
 * The addresses of a host name. The thread that looks them up shares this object, because it may run longer
 * than the connection exists.
 */
struct Addresses {
    std::atomic<bool> isReady = false;
    addrinfo* found = nullptr;
    ~Addresses() {
        if (found) freeaddrinfo(found);
    }
};

/** Owns a socket and closes it at the end. */
class Descriptor {
public:
    explicit Descriptor(int number = -1) : number(number) {}
    Descriptor(Descriptor&& other) noexcept : number(std::exchange(other.number, -1)) {}
    Descriptor& operator=(Descriptor&& other) noexcept {
        std::swap(number, other.number);
        return *this;
    }
    ~Descriptor() {
        if (number >= 0) ::close(number);
    }
    operator int() const { return number; }

private:
    int number;
};

/** Returns the state of a socket after connect() was called for it. */
Link::State stateOf(const Descriptor& descriptor) {
    pollfd watched{descriptor, POLLOUT, 0};
    if (::poll(&watched, 1, 0) == 0) return Link::State::connecting;
    return watched.revents & (POLLERR | POLLHUP | POLLNVAL) ? Link::State::failed : Link::State::open;
}

/**
 * Connects to a host that may have several addresses, of which some may not answer. If an address hasn't
 * answered after a short time, the next one is tried as well. The first connection that is open is used.
 */
class TcpLink : public Link {
public:
    TcpLink(const std::string& host, int port) {
        const auto lookUp = [host, port, addresses = addresses](int flags) {
            addrinfo wanted{};
            wanted.ai_flags = flags;
            wanted.ai_socktype = SOCK_STREAM;
            getaddrinfo(host.c_str(), std::to_string(port).c_str(), &wanted, &addresses->found);
            addresses->isReady = true;
        };
        lookUp(AI_NUMERICHOST);
        if (addresses->found) return;
        // Another thread looks up the name, because other machines have to answer and this may take seconds.
        addresses->isReady = false;
        std::thread(lookUp, 0).detach();
    }

    State state() override {
        if (now == State::open) sendWaiting();
        if (now != State::connecting || !addresses->isReady) return now;

        std::erase_if(attempts, [](const auto& attempt) { return stateOf(attempt) == State::failed; });
        const auto answered = std::ranges::find(attempts, State::open, stateOf);
        if (answered != attempts.end()) {
            descriptor = std::move(*answered);
            attempts.clear();
            return now = State::open;
        }
        if (!attempts.empty() && runMillis() < headStartEnds) return now;
        const addrinfo* next = addresses->found;
        for (int tried = 0; next && tried < begun; ++tried) next = next->ai_next;
        if (next)
            begin(*next);
        else if (attempts.empty())
            now = State::failed;
        return now;
    }

    std::vector<std::uint8_t> receive() override {
        std::vector<std::uint8_t> arrived;
        if (now != State::open) return arrived;
        std::uint8_t piece[16384];
        while (arrived.size() < mostAtOnce) {
            const ssize_t count = ::recv(descriptor, piece, sizeof(piece), 0);
            if (count > 0) {
                arrived.insert(arrived.end(), piece, piece + count);
                continue;
            }
            if (count == 0) now = State::closed;
            if (count < 0 && errno != EAGAIN && errno != EINTR) now = State::failed;
            break;
        }
        return arrived;
    }

    void send(std::span<const std::uint8_t> bytes) override {
        waiting.insert(waiting.end(), bytes.begin(), bytes.end());
        if (now == State::open) sendWaiting();
    }

private:
    static constexpr std::size_t mostAtOnce = 1 << 20;
    static constexpr double headStartMillis = 300;

    void begin(const addrinfo& address) {
        ++begun;
        headStartEnds = runMillis() + headStartMillis;
        Descriptor attempt(::socket(address.ai_family, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0));
        const int yes = 1;
        setsockopt(attempt, IPPROTO_TCP, TCP_NODELAY, &yes, sizeof(yes));
        if (::connect(attempt, address.ai_addr, address.ai_addrlen) == 0 || errno == EINPROGRESS)
            attempts.push_back(std::move(attempt));
    }
    void sendWaiting() {
        while (!waiting.empty()) {
            const ssize_t count = ::send(descriptor, waiting.data(), waiting.size(), MSG_NOSIGNAL);
            if (count <= 0) return;  // the next call sends the rest; receive() notices a broken connection
            waiting.erase(waiting.begin(), waiting.begin() + count);
        }
    }

    std::shared_ptr<Addresses> addresses = std::make_shared<Addresses>();
    std::vector<Descriptor> attempts;
    int begun = 0;
    double headStartEnds = 0;

    Descriptor descriptor;
    State now = State::connecting;
    std::vector<std::uint8_t> waiting;
};

}  // namespace

std::unique_ptr<Link> TcpNetwork::connect(const std::string& host, int port) {
    return std::make_unique<TcpLink>(host, port);
}

}  // namespace engine
