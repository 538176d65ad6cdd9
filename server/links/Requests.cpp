#include "server/links/Requests.h"

namespace server {

namespace {

template <typename Answers>
const auto* findAnswer(const Answers& answers, const Request& request) {
    auto found = answers.find({request.code, PacketRow::noSubCode});
    if (found == answers.end() && !request.body.empty()) {
        found = answers.find({request.code, static_cast<std::int8_t>(request.body[0])});
    }
    return found == answers.end() ? nullptr : &found->second;
}

}  // namespace

void Requests::answer(Session& session, const Request& request) const {
    if (const auto* answer = findAnswer(byAnybody, request)) return (*answer)(session, request.fields);
    if (!session.player) throw BadPacket("comes before the login");
    if (const auto* answer = findAnswer(byPlayer, request)) (*answer)(*session.player, request.fields);
}

}  // namespace server
