#pragma once
#include <memory>

#include "engine/time/Scheduler.h"
#include "protocol/OneRequest.h"

class Table;

/** Asks the server for the names of tables that players look at. Whoever taps through many tables asks for
 * the last one only. */
class TableNameRequests {
public:
    static void ask(const std::shared_ptr<Table>& table);

private:
    static void sendWhenFree();

    static inline std::shared_ptr<Table> next;
    static inline engine::Running waiting;
    static inline OneRequest request;
};
