#pragma once
#include "engine/time/Timer.h"
#include "protocol/OneRequest.h"

/**
 * Asks the server to let us into a saloon. There is only one request at a time, and none shortly after we
 * have entered a saloon. If the player taps several saloons during a pause, only the last one is requested.
 */
class SaloonEntrance {
public:
    SaloonEntrance();

    void wishFor(int saloonIndex);
    /** Must be called when the server has let us into a saloon. */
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
