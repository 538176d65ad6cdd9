#pragma once
#include "server/Clock.h"
#include "server/Edition.h"
#include "server/Timers.h"
#include "server/links/Faults.h"
#include "server/links/Journal.h"

namespace server {

/** What every link, rule and player of one server shares. */
struct Wire {
    /** Told in words to whoever runs the server. */
    using News = std::function<void(const std::string&)>;

    Wire(Edition edition, const Clock& clock, News news)
        : edition(edition), news(std::move(news)), clock(clock), journal(edition) {}

    const Edition edition;
    const News news;
    Clock clock;
    Timers timers{clock};
    Faults faults;
    Journal journal;
};

}  // namespace server
