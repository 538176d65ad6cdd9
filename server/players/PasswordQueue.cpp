#include "server/players/PasswordQueue.h"

#include <algorithm>
#include <utility>

#include "server/links/Session.h"

namespace server {

namespace {
constexpr std::size_t mostWaiting = 8;
}  // namespace

void PasswordQueue::add(Session& session, std::function<void()> action) {
    waiting.push_back({&session, std::move(action)});
    if (waiting.size() > mostWaiting) sendSomebodyAway();
}

/** Whoever asks most often; if nobody does, who came last. */
void PasswordQueue::sendSomebodyAway() {
    const auto rank = [this](const Waiting& each) {
        return std::pair(std::ranges::count(waiting, each.session, &Waiting::session), each.session->number);
    };
    auto& leaving = *std::ranges::max(waiting, {}, rank).session;
    leaving.end();
    forget(leaving);
}

bool PasswordQueue::runNext() {
    if (waiting.empty()) return false;
    const auto next = std::move(waiting.front());
    waiting.pop_front();
    if (!next.session->hasEnded()) next.session->attempt(next.action);
    return true;
}

void PasswordQueue::forget(const Session& session) {
    std::erase_if(waiting, [&](const Waiting& each) { return each.session == &session; });
}

}  // namespace server
