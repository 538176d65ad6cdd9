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

    /** A mistake of ours costs one login or one call at most. It counts among the protocol errors, so that
     * tests fail. */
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
