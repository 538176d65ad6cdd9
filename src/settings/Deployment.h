#pragma once
#include <string>
#include <string_view>

/** Settings that the operator of the service chooses: servers, store pages and links. Their defaults are
 * in config/masa.conf. */
class Deployment {
public:
    /** The value of a key in a section, or an empty text if the key isn't set. */
    static std::string value(std::string_view section, std::string_view key);
    /** Replaces values with those of a file. Throws std::runtime_error with the number of the first line
     * that can't be read. */
    static void readFile(const std::string& path);
    static void readText(std::string_view text);
};
