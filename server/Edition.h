#pragma once
#include <string_view>

namespace server {

/** The five games. Each has its own port, accounts and saloons. */
enum class Edition { pisti, okey, gin, rummy500, yuzbir };

inline constexpr Edition allEditions[] = {Edition::pisti, Edition::okey, Edition::gin, Edition::rummy500,
                                          Edition::yuzbir};

constexpr int portOf(Edition edition) {
    switch (edition) {
        case Edition::pisti:
            return 8882;
        case Edition::okey:
            return 8877;
        case Edition::gin:
            return 8878;
        case Edition::rummy500:
            return 8879;
        case Edition::yuzbir:
            return 8828;
    }
    return 0;
}

constexpr std::string_view nameOf(Edition edition) {
    switch (edition) {
        case Edition::pisti:
            return "pisti";
        case Edition::okey:
            return "okey";
        case Edition::gin:
            return "gin";
        case Edition::rummy500:
            return "rummy500";
        case Edition::yuzbir:
            return "101";
    }
    return "";
}

}  // namespace server
