#include "server/players/Blocks.h"

#include <algorithm>

#include "server/World.h"

namespace server {

Blocks::Blocks(World& world) : world(world) {
    world.store.keep("blocks", blocks)
        .key("row", &Block::row)
        .column("by", &Block::by)
        .column("blocked", &Block::blocked);
    world.requests.serve(asks::block, [this](Player& player, const Fields& wish) {
        change(player, wish.text("id"), wish.flag("block"));
    });
}

bool Blocks::has(const Player& by, const Player& blocked) const {
    return std::ranges::any_of(
        blocks, [&](const Block& block) { return block.by == by.id && block.blocked == blocked.id; });
}

Message Blocks::listFor(const Player& player) const {
    Message rows;
    int count = 0;
    for (const auto& block : blocks) {
        if (block.by != player.id) continue;
        rows.real(block.row).text(block.blocked);
        ++count;
    }
    return Message{tells::blockedPlayers}.int16(count).append(rows);
}

void Blocks::change(const Player& player, const std::string& id, bool isBlocked) {
    enum Result { failed = 1, done = 2 };
    const auto* other = world.players.findBy(&Player::id, id);
    const bool isPossible = other && other != &player;
    if (isPossible) {
        std::erase_if(blocks,
                      [&](const Block& block) { return block.by == player.id && block.blocked == id; });
        const double row = blocks.empty() ? 1 : blocks.back().row + 1;
        if (isBlocked) blocks.push_back({row, player.id, id});
    }
    player.tell(Message{tells::blockChanged}.text(id).flag(isBlocked).byte(isPossible ? done : failed));
    if (isPossible) player.tell(listFor(player));
}

void Blocks::forget(const Player& player) {
    std::erase_if(blocks,
                  [&](const Block& block) { return block.by == player.id || block.blocked == player.id; });
}

}  // namespace server
