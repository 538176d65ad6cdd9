#pragma once
#include <string>
#include <variant>

#include "engine/network/ByteBuffer.h"

/** Reads the server's options and stores them in static members of the class `C`. The file
 * facades/ServerOptions.def lists all options. */
class ServerOptions {
public:
    /** The value of an option. In the packet, its type is named "boo", "int", "lon" or "str". */
    using Value = std::variant<bool, int, double, std::string>;

    /** Reads options up to the end mark. If the list is broken, the options before the fault stay set. */
    static void read(engine::ByteBuffer& list);
    /** Sets one option. Unknown options and those of other editions are ignored. */
    static void set(const std::string& key, const Value& value);
};
