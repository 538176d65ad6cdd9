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
 * A TCP link that never blocks. It sends `connected`, `closed` (by the peer only), `ioError` and `data`, one
 * at a time and from the loop only; nothing more after close().
 */
class Socket : public Emitter {
public:
    void connect(const std::string& host, int port, double timeoutMillis);
    void close();
    bool isConnected() const { return stage == Progress::open; }

    /** What has arrived and waits to be read, while the app is inactive, too. */
    std::size_t available() const { return unread.size() - position; }
    std::int8_t readByte() { return static_cast<std::int8_t>(take(1)[0]); }
    std::int32_t readInt();
    /** Takes so many bytes; throws EndOfData when there are fewer. */
    ByteBuffer read(std::size_t count) { return ByteBuffer(take(count)); }
    /** The same without a copy; good until the socket is used for anything but reading. */
    std::span<const std::uint8_t> take(std::size_t count);
    /** When the last byte that was taken had come, in wall-clock milliseconds. */
    double takenCameMillis() const { return arrivals.empty() ? 0 : arrivals.front().millis; }

    /** Sent on at once; what the system does not take is kept and sent later. */
    void write(std::span<const std::uint8_t> bytes);

private:
    enum class Progress { idle, connecting, open };
    /** Looks at the link once in a pass, as long as there is one. */
    struct Watch : NewsSource {
        explicit Watch(Socket& socket) : socket(socket) {}
        void deliver() override { socket.look(); }
        Socket& socket;
    };
    /** Bytes that came together. */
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
