#pragma once
#include <string>
#include <variant>

#include "engine/network/ByteBuffer.h"

/** Reads the server's list of options into the fields of C. The list of them all is
 * facades/ServerOptions.def. */
class ServerOptions {
public:
    /** As it comes over the wire: "boo", "int", "lon" or "str". */
    using Value = std::variant<bool, int, double, std::string>;

    /** Reads to the end mark. What was read before a fault stays. */
    static void read(engine::ByteBuffer& list);
    /** Sets one option; a key that isn't ours changes nothing. */
    static void set(const std::string& key, const Value& value);
};
