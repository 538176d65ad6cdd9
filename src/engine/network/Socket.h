#pragma once
#include <deque>
#include <memory>
#include <vector>

#include "engine/Platform.h"
#include "engine/Runtime.h"
#include "engine/network/ByteBuffer.h"
#include "engine/tree/Emitter.h"

namespace engine {

/**
 * A TCP connection whose functions never wait. The socket sends the events `connected`, `data`, `ioError` and
 * `closed` from the program's loop, one at a time. `closed` means that the other side has closed the
 * connection. After `close()`, no more events are sent.
 */
class Socket : public Emitter {
public:
    void connect(const std::string& host, int port, double timeoutMillis);
    void close();
    bool isConnected() const { return stage == Progress::open; }

    /** The number of bytes that have arrived but aren't read yet. Bytes also arrive while
     * the app is inactive. */
    std::size_t available() const { return unread.size() - position; }
    std::int8_t readByte() { return static_cast<std::int8_t>(take(1)[0]); }
    std::int32_t readInt();
    /** Takes this many bytes. Throws EndOfData if fewer have arrived. */
    ByteBuffer read(std::size_t count) { return ByteBuffer(take(count)); }
    /** Takes this many bytes without copying them. The result is valid until the next pass of the loop, or
     * until the socket is closed. */
    std::span<const std::uint8_t> take(std::size_t count);
    /** The arrival time of the byte that was taken last, in milliseconds since 1970. */
    double takenCameMillis() const { return arrivals.empty() ? 0 : arrivals.front().millis; }

    /** Sends the bytes without waiting. If the system can't take all of them now, the rest is sent later. */
    void write(std::span<const std::uint8_t> bytes);

private:
    enum class Progress { idle, connecting, open };
    /** Lets the socket check its connection in each pass of the loop. */
    struct Watch : NewsSource {
        explicit Watch(Socket& socket) : socket(socket) {}
        void deliver() override { socket.look(); }
        Socket& socket;
    };
    /** A block of bytes that arrived at the same time. */
    struct Arrival {
        std::size_t notTaken;
        double millis;
    };
    void look();
    void end(std::string_view event);

    std::unique_ptr<Link> link;
    std::unique_ptr<Watch> watch;
    Progress stage = Progress::idle;
    double deadline = 0;
    std::vector<std::uint8_t> unread;
    std::size_t position = 0;
    std::deque<Arrival> arrivals;
};

}  // namespace engine
