#include "server/players/EmailChecks.h"

#include <openssl/rand.h>

#include <array>

#include "server/World.h"

namespace server {

namespace {

constexpr double mailEvery = 10 * 60'000;

std::string randomPassword() {
    std::array<unsigned char, 6> bytes;
    if (RAND_bytes(bytes.data(), static_cast<int>(bytes.size())) != 1)
        throw std::runtime_error("no random bytes");
    return toHex(bytes);
}

}  // namespace

EmailChecks::EmailChecks(World& world) : world(world) {
    auto& requests = world.requests;
    requests.serveAnybody(117, 2, [&world](Session& session, const Fields& check) {
        const auto& address = check.text("email");
        const bool known = world.players.findBy(&Player::email, address) != nullptr;
        session.send(Message{117}.byte(2).text(address).int32(known));
    });
    requests.serveAnybody(117, 3, [&world](Session& session, const Fields& check) {
        const auto& address = check.text("email");
        const auto* player = world.players.findBy(&Player::email, address);
        const bool right = player && player->password.matches(check.text("password"));
        session.send(Message{117}.byte(3).text(address).flag(right));
    });
    requests.serveAnybody(117, 4, [this](Session& session, const Fields& check) {
        session.send(Message{117}.byte(4).byte(mailNewPassword(check.text("email"))));
    });
}

int EmailChecks::mailNewPassword(const std::string& address) {
    enum Result { mailed = 1, unknownAddress = -2, justDone = -3 };
    auto* player = world.players.findBy(&Player::email, address);
    if (!player) return unknownAddress;
    const double now = world.wire.clock.now();
    if (lastSent.contains(address) && now - lastSent[address] < mailEvery) return justDone;
    lastSent[address] = now;
    sent.push_back({address, randomPassword()});
    player->password.set(sent.back().password);
    return mailed;
}

}  // namespace server
