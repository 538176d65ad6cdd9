#pragma once
#include <cstdlib>
#include <string>

/** A number from the environment, for tests that can try other games, or longer ones. */
inline unsigned setting(const char* name, unsigned otherwise) {
    const char* value = std::getenv(name);
    return value ? static_cast<unsigned>(std::stoul(value)) : otherwise;
}
