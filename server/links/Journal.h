#pragma once
#include <deque>
#include <string>
#include <vector>

#include "server/Edition.h"
#include "server/links/Framing.h"
#include "server/links/Layout.h"

namespace server {

/** The latest packets of all connections, and all protocol errors. */
class Journal {
public:
    explicit Journal(Edition edition) : edition(edition) {}

    void note(double time, int session, Sender sender, const Frame& frame);
    void noteError(int session, std::string what);

    const std::vector<std::string>& protocolErrors() const { return errors; }
    /** The latest packets as text, the oldest first. Passwords and tokens are left out. */
    std::string described() const;
    /** The latest packet with this code that the server has sent in this session, or null. */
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
