#pragma once
#include <optional>

#include "engine/time/Clock.h"

/**
 * When the packet came that is being read, in wall-clock milliseconds. While the window is hidden packets
 * wait, and what they tell of time counts from their arrival.
 */
class PacketTime {
public:
    /** Made around the reading of one. */
    explicit PacketTime(double arrivalMillis) { arrival = arrivalMillis; }
    ~PacketTime() { arrival.reset(); }
    PacketTime(const PacketTime&) = delete;
    PacketTime& operator=(const PacketTime&) = delete;

    /** Now, while none is being read. */
    static double millis() { return arrival ? *arrival : engine::wallMillis(); }

private:
    static inline std::optional<double> arrival;
};
