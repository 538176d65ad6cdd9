#include "engine/tree/Emitter.h"

#include "engine/tree/Node.h"

namespace engine {

const Touch* Event::touch(const Node* node, std::optional<TouchPhase> phase, int id) const {
    if (!finger || (phase && finger->phase != *phase) || (id >= 0 && finger->id != id)) return nullptr;
    const bool isOnIt = std::ranges::find(*finger->path, node) != finger->path->end();
    return isOnIt ? finger : nullptr;
}

Emitter::Listening Emitter::listen(std::string_view type, const Owner* owner, MethodKey method,
                                   Handler handler) {
    // Removes listeners that have ended. Otherwise the list of a long-lived emitter would grow with every
    // panel that was ever opened.
    std::erase_if(listeners, [](const auto& each) { return each->isEnded || !each->owner->isAlive; });
    if (method != MethodKey{})
        for (const auto& each : listeners)
            if (each->type == type && each->ownerAddress == owner && each->method == method)
                return Listening(each);
    listeners.push_back(
        std::make_shared<Listener>(Listener{type, owner->lifeLine(), owner, method, std::move(handler)}));
    return Listening(listeners.back());
}

void Emitter::off(const Owner* owner, std::string_view type) {
    for (const auto& each : listeners)
        if (each->ownerAddress == owner && (type.empty() || each->type == type)) each->isEnded = true;
}

bool Emitter::isHeard(std::string_view type) const {
    return std::ranges::any_of(listeners, [&](const auto& each) {
        return each->type == type && !each->isEnded && each->owner->isAlive;
    });
}

void Emitter::send(Event& event) {
    event.target = this;
    if (!event.bubbles) return tell(event);
    // Collects all parents before the first handler runs, because a handler may remove the
    // sender from its parent.
    std::vector<std::pair<Emitter*, std::shared_ptr<Life>>> way;
    for (Emitter* each = this; each; each = each->above()) way.emplace_back(each, each->lifeLine());
    for (const auto& [each, life] : way) {
        if (event.isStopped) break;
        if (life->isAlive) each->tell(event);
    }
}

void Emitter::tell(Event& event) {
    if (!isHeard(event.type)) return;
    event.current = this;
    const auto life = lifeLine();
    const auto asTheyWere = listeners;
    for (const auto& each : asTheyWere) {
        if (each->type != event.type || each->isEnded || !each->owner->isAlive) continue;
        each->handler(event);
        if (!life->isAlive) break;
    }
}

}  // namespace engine
