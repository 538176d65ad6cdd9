#pragma once
#include <optional>

#include "engine/time/Scheduler.h"
#include "protocol/Packet.h"

/**
 * A change of our account that the server takes only every few seconds: the latest wish waits for its turn,
 * also after its dialog has closed, and over a lost link. Another account never sends it.
 */
class PacedRequest {
public:
    void ask(const Packet& wish);
    void forget();

private:
    void sendWhenPossible();

    std::optional<Packet> waiting;
    engine::Running turn;
    /** In wall-clock milliseconds. */
    double lastRequestTime = 0;
};
