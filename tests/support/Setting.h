#pragma once
#include <cstdlib>
#include <string>

/** Reads a number from the environment, so that a test can be run with other or longer games. */
inline unsigned setting(const char* name, unsigned otherwise) {
    const char* value = std::getenv(name);
    return value ? static_cast<unsigned>(std::stoul(value)) : otherwise;
}
