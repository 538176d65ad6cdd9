#pragma once
#include <deque>
#include <optional>

#include "server/links/Framing.h"
#include "server/links/Wire.h"

namespace server {

/** One TCP connection. Sends and receives bytes without ever waiting, and causes the faults
 * that a test has set. */
class Link {
public:
    Link(int socket, Wire& wire);
    ~Link();
    Link(const Link&) = delete;
    Link& operator=(const Link&) = delete;

    void read();
    /** The next complete frame that was received, if there is one. Can also be called after the
     * connection was lost. */
    std::optional<Frame> next() { return frames.next(); }

    void send(Bytes bytes, double delay = 0);
    void write();

    bool isOpen() const { return socket >= 0; }
    bool hasToWrite() const;
    void close();
    /** Closes the connection after all waiting bytes have been sent, or after a few seconds if the client
     * doesn't read them. Bytes that still arrive are ignored. */
    void closeWhenWritten();

    void mute(double milliseconds) { mutedUntil = wire.clock.now() + milliseconds; }
    void deafen(double milliseconds);

    std::size_t bytesWaiting() const { return waitingSize; }
    double lastHeard() const { return heard; }
    void forgiveSilence(double milliseconds) { heard += milliseconds; }
    int handle() const { return socket; }

private:
    struct Waiting {
        Bytes bytes;
        double notBefore;
    };
    std::size_t allowedNow(std::size_t size) const;
    void spend(std::optional<std::size_t>& allowance, std::size_t size);

    int socket;
    Wire& wire;
    FrameReader frames;
    std::deque<Waiting> waiting;
    std::size_t waitingSize = 0;
    double heard;
    double mutedUntil = 0;
    double deafUntil = 0;
    std::optional<double> closesBy;
};

}  // namespace server
