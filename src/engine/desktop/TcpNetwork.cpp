#include "engine/desktop/TcpNetwork.h"

#include <fcntl.h>
#include <netdb.h>
#include <netinet/tcp.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <atomic>
#include <thread>

namespace engine {
namespace {

/** What the look-up found; shared with its thread, which may outlast the link. */
struct Addresses {
    std::atomic<bool> isReady = false;
    addrinfo* found = nullptr;
    ~Addresses() {
        if (found) freeaddrinfo(found);
    }
};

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
        // A name may take seconds, and asks other machines.
        addresses->isReady = false;
        std::thread(lookUp, 0).detach();
    }
    ~TcpLink() override { drop(); }

    State state() override {
        if (now != State::connecting) {
            if (now == State::open) sendWaiting();
            return now;
        }
        if (descriptor < 0) {
            if (!addresses->isReady) return now;
            next = next ? next->ai_next : addresses->found;
            if (!next) return now = State::failed;
            begin();
            return now;
        }
        pollfd watched{descriptor, POLLOUT, 0};
        if (::poll(&watched, 1, 0) == 0) return now;
        int trouble = 0;
        socklen_t size = sizeof(trouble);
        getsockopt(descriptor, SOL_SOCKET, SO_ERROR, &trouble, &size);
        if (trouble != 0)
            drop();  // the name may have another address
        else
            now = State::open;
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

    void begin() {
        descriptor = ::socket(next->ai_family, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0);
        if (descriptor < 0) return;
        const int yes = 1;
        setsockopt(descriptor, IPPROTO_TCP, TCP_NODELAY, &yes, sizeof(yes));
        if (::connect(descriptor, next->ai_addr, next->ai_addrlen) != 0 && errno != EINPROGRESS) drop();
    }
    void drop() {
        if (descriptor >= 0) ::close(descriptor);
        descriptor = -1;
    }
    void sendWaiting() {
        while (!waiting.empty()) {
            const ssize_t count = ::send(descriptor, waiting.data(), waiting.size(), MSG_NOSIGNAL);
            if (count <= 0) return;  // the rest goes with the next pass; a broken link shows when reading
            waiting.erase(waiting.begin(), waiting.begin() + count);
        }
    }

    std::shared_ptr<Addresses> addresses = std::make_shared<Addresses>();
    addrinfo* next = nullptr;
    int descriptor = -1;
    State now = State::connecting;
    std::vector<std::uint8_t> waiting;
};

}  // namespace

std::unique_ptr<Link> TcpNetwork::connect(const std::string& host, int port) {
    return std::make_unique<TcpLink>(host, port);
}

}  // namespace engine
