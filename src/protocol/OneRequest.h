#pragma once

/** Keeps impatient players from sending the same request twice. After a request, the next one is
 * allowed only when the client has received something from the server. Without a connection, requests
 * are always allowed. */
class OneRequest {
public:
    /** Returns true if a request is allowed now. The request is then treated as sent. */
    bool mayGo();
    bool isWaiting() const;
    /** Call this if mayGo() has allowed a request, but nothing was sent. */
    void forget() { heardBefore = none; }

private:
    static constexpr long none = -1;
    long heardBefore = none;
};
