#pragma once
#include <deque>
#include <memory>

#include "engine/ByteBuffer.h"
#include "engine/Emitter.h"
#include "engine/Platform.h"
#include "engine/Runtime.h"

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
    std::size_t available() const { return unread.size(); }
    std::int8_t readByte() { return read(1).readByte(); }
    std::int32_t readInt() { return read(4).readInt(); }
    /** Takes so many bytes; throws EndOfData when there are fewer. */
    ByteBuffer read(std::size_t count);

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
    void look();
    void end(std::string_view event);

    std::unique_ptr<Link> link;
    std::unique_ptr<Watch> watch;
    Progress stage = Progress::idle;
    double deadline = 0;
    std::deque<std::uint8_t> unread;
};

}  // namespace engine
