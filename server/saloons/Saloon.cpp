#include "server/saloons/Saloon.h"

#include <algorithm>

#include "server/players/Player.h"
#include "server/saloons/Table.h"

namespace server {

Saloon::Saloon() = default;
Saloon::~Saloon() = default;

void Saloon::tell(const Message& message, const Player* except) const {
    for (const auto* player : players) {
        if (player != except) player->tell(message);
    }
}

Table* Saloon::findTable(int tableId) const {
    const auto found = std::ranges::find(tables, tableId, [](const auto& table) { return table->id; });
    return found == tables.end() ? nullptr : found->get();
}

}  // namespace server
