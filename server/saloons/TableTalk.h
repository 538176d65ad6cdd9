#pragma once

namespace server {

class World;

/** What players at a table say to each other, typed or by a prepared line. */
class TableTalk {
public:
    explicit TableTalk(World& world);
};

}  // namespace server
