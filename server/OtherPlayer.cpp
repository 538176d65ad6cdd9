#include "server/OtherPlayer.h"

#include <arpa/inet.h>
#include <netinet/tcp.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <array>
#include <chrono>
#include <stdexcept>
#include <thread>

#include "server/Server.h"

namespace server {

namespace {
constexpr int mostTries = 2'000;
}  // namespace

OtherPlayer::OtherPlayer(Server& server, std::string device)
    : edition(server.world().wire.edition),
      port(server.port()),
      device(std::move(device)),
      moveServer([&server] { server.poll(); }) {
    connect();
}

OtherPlayer::OtherPlayer(Edition edition, int port, std::string device)
    : edition(edition),
      port(port),
      device(std::move(device)),
      moveServer([] { std::this_thread::sleep_for(std::chrono::milliseconds(1)); }) {
    connect();
}

OtherPlayer::~OtherPlayer() { loseLink(); }

void OtherPlayer::connect() {
    socket = ::socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0);
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    address.sin_port = htons(static_cast<std::uint16_t>(port));
    if (::connect(socket, reinterpret_cast<const sockaddr*>(&address), sizeof address) < 0) loseLink();
    const int on = 1;
    setsockopt(socket, IPPROTO_TCP, TCP_NODELAY, &on, sizeof on);
    reader = {};
}

void OtherPlayer::loseLink() {
    if (socket >= 0) close(socket);
    socket = -1;
}

bool OtherPlayer::isConnected() {
    receive();
    return socket >= 0;
}

void OtherPlayer::sendRaw(std::span<const std::uint8_t> bytes) {
    if (socket >= 0 && ::send(socket, bytes.data(), bytes.size(), MSG_NOSIGNAL) < 0) loseLink();
}

void OtherPlayer::send(const Message& message) {
    unacknowledged.push_back({message.code, ++sent, received, message.body});
    sendRaw(unacknowledged.back().encoded());
}

void OtherPlayer::signIn() {
    constexpr int release = 100;
    constexpr int asGuest = 2;
    send(Message{asks::nameDevice}.text("WEB").text(device).text("lang-tr-cards-C-loginAmount-0"));
    send(Message{asks::signIn}.int32(release).int32(asGuest).text("").text("").text("").text(""));
    await(tells::account);
}

void OtherPlayer::receive() {
    moveServer();
    std::array<std::uint8_t, 16'384> buffer;
    while (socket >= 0) {
        const auto count = recv(socket, buffer.data(), buffer.size(), MSG_DONTWAIT);
        if (count < 0 && errno == EAGAIN) break;
        if (count <= 0) {
            loseLink();
        } else {
            reader.add(std::span(buffer).first(static_cast<std::size_t>(count)));
        }
    }
    while (auto frame = reader.next()) {
        note(*frame);
        waiting.push_back(std::move(*frame));
    }
}

void OtherPlayer::note(const Frame& frame) {
    received = std::max(received, frame.index);
    std::erase_if(unacknowledged, [&](const Frame& own) { return own.index <= frame.acknowledged; });
    if (frame.code == tells::account.code) playerIndex = read(frame).number("player");
    if (frame.code == tells::satDown.code) {
        ownSeat = read(frame).number("seat");
        seats = read(frame).number("seats");
    }
    if (frame.code == tells::seatsShuffled.code) {
        const auto shuffled = read(frame);
        const auto players = shuffled.numbers("player");
        const auto own = std::ranges::find(players, playerIndex) - players.begin();
        ownSeat = shuffled.numbers("seat").at(static_cast<std::size_t>(own));
    }
}

Fields OtherPlayer::read(const Frame& frame) const {
    const auto* layout = findLayout(Sender::server, frame.code, frame.body);
    if (!layout) throw BadPacket("the server sent an unknown packet " + std::to_string(frame.code));
    // The packet `seatsShuffled` doesn't contain the number of players. The size of its body gives the
    // number: five bytes for each player, and one for the host.
    const auto taken = static_cast<std::int64_t>(frame.body.size() / 5);
    return layout->read(frame.body, edition, {{"own", ownSeat}, {"seats", seats}, {"taken", taken}});
}

std::optional<Frame> OtherPlayer::next(const PacketKind& kind) {
    for (int tries = 0; tries < mostTries; ++tries) {
        receive();
        const auto found = std::ranges::find_if(
            waiting, [&](const Frame& frame) { return kind.fits(frame.code, frame.body); });
        if (found == waiting.end()) continue;
        const auto frame = *found;
        const bool skipsNothing = kind == tells::cameBack;
        waiting.erase(skipsNothing ? found : waiting.begin(), found + 1);
        return frame;
    }
    return {};
}

Fields OtherPlayer::await(const PacketKind& kind) {
    const auto frame = next(kind);
    if (!frame) throw std::runtime_error("packet " + std::to_string(kind.code) + " did not come");
    return read(*frame);
}

std::vector<Frame> OtherPlayer::arrived() {
    receive();
    return std::exchange(waiting, {});
}

bool OtherPlayer::comeBack() {
    loseLink();
    connect();
    const auto body = Message{asks::comeBack}.text(device).int32(playerIndex).int32(received).body;
    sendRaw(Frame{asks::comeBack.code, -1, received, body}.encoded());
    const auto reply = next(tells::cameBack);
    if (!reply || !read(*reply).flag("accepted")) return false;
    for (auto& frame : unacknowledged) {
        frame.acknowledged = received;
        sendRaw(frame.encoded());
    }
    return true;
}

}  // namespace server
