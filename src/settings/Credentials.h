#pragma once

/** Names of the two secrets, in the system's credential store. They never stand in a file, a log or a report.
 */
struct Credentials {
    static constexpr const char* socialToken = "lastFacebookAccessToken";
    static constexpr const char* appleCode = "LastLoggedInRefreshToken";
};
