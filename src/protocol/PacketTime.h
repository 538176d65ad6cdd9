#pragma once
#include <optional>

#include "engine/time/Clock.h"

/**
 * The arrival time of the packet that is being read, in milliseconds since 1970. Packets wait while the
 * window is hidden. Times in a packet must therefore be measured from its arrival, not from the moment
 * when it is read.
 */
class PacketTime {
public:
    /** Sets the arrival time for as long as this object exists. The caller keeps the object
     * while one packet is read. */
    explicit PacketTime(double arrivalMillis) { arrival = arrivalMillis; }
    ~PacketTime() { arrival.reset(); }
    PacketTime(const PacketTime&) = delete;
    PacketTime& operator=(const PacketTime&) = delete;

    /** The arrival time of the packet that is being read, or the present time if there is none. */
    static double millis() { return arrival ? *arrival : engine::wallMillis(); }

private:
    static inline std::optional<double> arrival;
};
