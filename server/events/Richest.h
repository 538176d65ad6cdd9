#pragma once

namespace server {

class World;

/** The ranking of all players by gold. */
class Richest {
public:
    explicit Richest(World& world);
};

}  // namespace server
