#include "saloon/TableNameRequests.h"

#include "model/Table.h"

namespace {
constexpr double secondsBetweenLooks = 0.01;
}

void TableNameRequests::ask(const std::shared_ptr<Table>& table) {
    next = table;
    if (!waiting.isRunning()) waiting = engine::everyGlobal(secondsBetweenLooks, &sendWhenFree);
}

void TableNameRequests::sendWhenFree() {
    if (next && request.isWaiting()) return;
    if (next && next->requestTableNameFromServer()) request.mayGo();
    next.reset();
    waiting.cancel();
}
