#pragma once
#include "engine/time/Timer.h"
#include "protocol/OneRequest.h"

/**
 * Asks the server to let us into a saloon, and paces it: one request at a time, none soon after we entered
 * one. The latest wish waits for its moment.
 */
class SaloonEntrance {
public:
    SaloonEntrance();

    void wishFor(int saloonIndex);
    /** The server let us in. */
    void entered();

private:
    static constexpr int none = -1;

    void tryNow();

    int requestedToEnterSaloonIndex = none;
    // Wall-clock milliseconds
    double requestedToEnterSaloonTime = 0;
    double lastSaloonEntranceRequestTime = 0;
    OneRequest entering;
    double lastSaloonEntranceTime = 0;
    engine::Timer timer;
};
