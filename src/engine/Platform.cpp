#include "engine/Platform.h"

#include <array>
#include <string_view>

#include "engine/time/Clock.h"

namespace engine {

Host::Host() = default;
Host::Host(Host&&) noexcept = default;
Host::~Host() = default;

void Platform::openAddress(const std::string& address) {
    constexpr std::array<std::string_view, 3> allowed{"http://", "https://", "market://"};
    for (const auto beginning : allowed)
        if (address.starts_with(beginning)) return open(address);
}

}  // namespace engine
