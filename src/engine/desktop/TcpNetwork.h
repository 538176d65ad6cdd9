#pragma once
#include "engine/Platform.h"

namespace engine {

/** Connects over the system's TCP. Host names are looked up on another thread, so no function here waits. */
class TcpNetwork : public Network {
public:
    std::unique_ptr<Link> connect(const std::string& host, int port) override;
};

}  // namespace engine
