#pragma once
#include <deque>
#include <string>
#include <vector>

#include "server/Edition.h"
#include "server/links/Framing.h"
#include "server/links/Layout.h"

namespace server {

/** What went over the links lately, and what the clients got wrong. */
class Journal {
public:
    explicit Journal(Edition edition) : edition(edition) {}

    void note(double time, int session, Sender sender, const Frame& frame);
    void noteError(int session, std::string what);

    const std::vector<std::string>& protocolErrors() const { return errors; }
    /** The last packets in words, oldest first. Passwords and tokens never show. */
    std::string described() const;
    /** The latest packet of that code that this server sent to that session. */
    const Frame* latestSent(int session, int code) const;

private:
    struct Entry {
        double time;
        int session;
        Sender sender;
        Frame frame;
    };
    std::string describe(const Entry& entry) const;

    Edition edition;
    std::deque<Entry> entries;
    std::vector<std::string> errors;
};

}  // namespace server
