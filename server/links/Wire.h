#pragma once
#include "server/Clock.h"
#include "server/Edition.h"
#include "server/Timers.h"
#include "server/links/Faults.h"
#include "server/links/Journal.h"

namespace server {

/** The clock, the timers and the other things that all parts of one server share. */
struct Wire {
    /** Receives messages for the person who runs the server. */
    using News = std::function<void(const std::string&)>;

    Wire(Edition edition, const Clock& clock, News news)
        : edition(edition), news(std::move(news)), clock(clock), journal(edition) {}

    /** Reports an exception that the server itself has caused, and lets the server go on. The exception is
     * listed among the protocol errors, so that tests notice it. */
    void survive(const std::exception& error, int link = 0) {
        journal.noteError(link, std::string("failed: ") + error.what());
        news(std::string("Something failed, and the others play on: ") + error.what());
    }

    const Edition edition;
    const News news;
    Clock clock;
    Timers timers{clock, [this](const std::exception& error) { survive(error); }};
    Faults faults;
    Journal journal;
};

}  // namespace server
