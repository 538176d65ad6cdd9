#pragma once
#include "server/Clock.h"
#include "server/Edition.h"
#include "server/Faults.h"
#include "server/Journal.h"
#include "server/Timers.h"

namespace server {

/** What every link, rule and player of one server shares. */
struct Wire {
    Wire(Edition edition, Clock::Kind kind) : edition(edition), clock(kind), journal(edition) {}

    const Edition edition;
    Clock clock;
    Timers timers{clock};
    Faults faults;
    Journal journal;
};

}  // namespace server
