#pragma once

namespace server {

class World;

/** The chat at a table: lines that players type, and prepared lines. */
class TableTalk {
public:
    explicit TableTalk(World& world);
};

}  // namespace server
