#pragma once
#include <string>
#include <string_view>

#include "server/links/Bytes.h"

namespace server {

/** Stores only the hash of a password, so that the password can be checked but not read. */
class Password {
public:
    void set(std::string_view password);
    /** Adds a new password that somebody has requested, perhaps a stranger. The old password stays valid
     * until the new one is used. */
    void offer(std::string_view password);
    bool isSet() const { return !hash.empty(); }
    /** True if the password is right. Always false if the account has no password. */
    bool accepts(std::string_view password);

    /** The hash, with everything that is needed to check a password, as a text for the data file. */
    std::string stored() const;
    void restore(const std::string& text);

private:
    Bytes hashed(std::string_view password) const;

    int rounds = 0;
    Bytes salt;
    Bytes hash;
    Bytes offered;  // the hash of a requested new password, or empty
};

}  // namespace server
