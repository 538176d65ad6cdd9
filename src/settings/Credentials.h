#pragma once

/** The names of two secrets in the system's credential store. The secrets are never written to the
 * settings file, a log or a report. */
struct Credentials {
    static constexpr const char* socialToken = "lastFacebookAccessToken";
    static constexpr const char* appleCode = "LastLoggedInRefreshToken";
};
