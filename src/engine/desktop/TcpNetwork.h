#pragma once
#include "engine/Platform.h"

namespace engine {

/** The system's own TCP. Names are looked up on another thread; nothing here ever waits. */
class TcpNetwork : public Network {
public:
    std::unique_ptr<Link> connect(const std::string& host, int port) override;
};

}  // namespace engine
