#pragma once

namespace server {

class World;

/** The ranking of everybody by gold. */
class Richest {
public:
    explicit Richest(World& world);
};

}  // namespace server
