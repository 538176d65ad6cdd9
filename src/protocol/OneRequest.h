#pragma once

/**
 * Lets one request of its kind go until the server has said anything at all, so that an impatient finger
 * doesn't ask twice. Without a connection nothing waits. It counts what comes, and so knows no clock.
 */
class OneRequest {
public:
    /** When it may, it counts as sent. */
    bool mayGo();
    bool isWaiting() const;
    /** There was nothing to send after all. */
    void forget() { heardBefore = none; }

private:
    static constexpr long none = -1;
    long heardBefore = none;
};
