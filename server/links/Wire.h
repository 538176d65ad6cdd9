#pragma once
#include "server/Clock.h"
#include "server/Edition.h"
#include "server/Timers.h"
#include "server/links/Faults.h"
#include "server/links/Journal.h"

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
