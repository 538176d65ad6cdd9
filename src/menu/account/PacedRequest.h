#pragma once
#include <optional>

#include "engine/time/Scheduler.h"
#include "protocol/Packet.h"

/**
 * Sends a change of our account, which the server accepts only every few seconds. If the player makes several
 * changes meanwhile, only the last one is sent. It is also sent after the dialog was closed or the connection
 * was interrupted, but never after another account has signed in.
 */
class PacedRequest {
public:
    void ask(const Packet& wish);
    void forget();

private:
    void sendWhenPossible();

    std::optional<Packet> waiting;
    engine::Running turn;
    /** The time of the last packet, in milliseconds since 1970. */
    double lastRequestTime = 0;
};
