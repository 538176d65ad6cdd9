#pragma once
#include <string>
#include <string_view>

/** What whoever runs the service sets: servers, store pages, links. The defaults stand in config/masa.conf.
 */
class Deployment {
public:
    /** The value of a key in a section; empty when it isn't set. */
    static std::string value(std::string_view section, std::string_view key);
    /** Takes over what a file sets. Throws std::runtime_error naming the line that it can't use. */
    static void readFile(const std::string& path);
    static void readText(std::string_view text);
};
