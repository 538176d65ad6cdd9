#include "facades/Edition.h"

#include <array>
#include <utility>

namespace {
constexpr std::array<std::pair<Edition, std::string_view>, 5> names{{{Edition::pisti, "pisti"},
                                                                     {Edition::okey, "okey"},
                                                                     {Edition::yuzbir, "101"},
                                                                     {Edition::rummy, "rummy500"},
                                                                     {Edition::gin, "gin"}}};
}

std::string_view nameOf(Edition edition) {
    for (const auto& [each, name] : names)
        if (each == edition) return name;
    return "";
}

std::optional<Edition> editionNamed(std::string_view wanted) {
    for (const auto& [edition, name] : names)
        if (name == wanted) return edition;
    return std::nullopt;
}
