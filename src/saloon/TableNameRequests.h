#pragma once
#include <memory>

#include "engine/time/Scheduler.h"
#include "protocol/OneRequest.h"

class Table;

/**
 * Asks the server for the name of the table that the player looks at. If the player looks at several
 * tables quickly, only the name of the last one is requested.
 */
class TableNameRequests {
public:
    static void ask(const std::shared_ptr<Table>& table);

private:
    static void sendWhenFree();

    static inline std::shared_ptr<Table> next;
    static inline engine::Running waiting;
    static inline OneRequest request;
};
