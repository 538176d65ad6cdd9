#pragma once
#include <string>
#include <string_view>

#include "server/links/Bytes.h"

namespace server {

/** A password that can be checked but not read. */
class Password {
public:
    void set(std::string_view password);
    /** A new one that was asked for, perhaps by a stranger: the old one holds until this one is used. */
    void offer(std::string_view password);
    bool isSet() const { return !hash.empty(); }
    /** An account without a password lets nobody in by one. */
    bool accepts(std::string_view password);

    /** As a text to keep: how it was hashed, the salt and the hash. */
    std::string stored() const;
    void restore(const std::string& text);

private:
    Bytes hashed(std::string_view password) const;

    int rounds = 0;
    Bytes salt;
    Bytes hash;
    Bytes offered;  // hashed likewise; empty when nobody has asked
};

}  // namespace server
