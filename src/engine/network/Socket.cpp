#include "engine/network/Socket.h"

namespace engine {

void Socket::connect(const std::string& host, int port, double timeoutMillis) {
    close();
    link = runtime().network().connect(host, port);
    stage = Progress::connecting;
    deadline = runMillis() + timeoutMillis;
    if (!watch) watch = std::make_unique<Watch>(*this);
}

void Socket::close() {
    link.reset();
    stage = Progress::idle;
    unread.clear();
    position = 0;
    arrivals.clear();
}

std::span<const std::uint8_t> Socket::take(std::size_t count) {
    if (count > available()) throw EndOfData("the link holds " + std::to_string(available()) + " bytes");
    const auto taken = std::span<const std::uint8_t>(unread).subspan(position, count);
    position += count;
    while (count > 0) {
        // Removes the block whose last byte was taken by an earlier call. Until now the block was kept,
        // because `takenCameMillis` returns its arrival time.
        if (arrivals.front().notTaken == 0) arrivals.pop_front();
        const std::size_t part = std::min(count, arrivals.front().notTaken);
        arrivals.front().notTaken -= part;
        count -= part;
    }
    return taken;
}

std::int32_t Socket::readInt() {
    std::uint32_t value = 0;
    for (const std::uint8_t byte : take(4)) value = value << 8 | byte;
    return static_cast<std::int32_t>(value);
}

void Socket::write(std::span<const std::uint8_t> bytes) {
    if (link) link->send(bytes);
}

void Socket::end(std::string_view event) {
    link.reset();
    stage = Progress::idle;
    send(event);
}

void Socket::look() {
    if (!link) return;
    // A listener may close the connection, open another one or destroy this socket. So the state is checked
    // again after each event.
    const auto life = lifeLine();
    if (stage == Progress::connecting) {
        const Link::State state = link->state();
        if (state == Link::State::failed || (state == Link::State::connecting && runMillis() >= deadline))
            return end(Event::ioError);
        if (state == Link::State::connecting) return;
        stage = Progress::open;
        send(Event::connected);
        if (!life->isAlive || stage != Progress::open) return;
    }
    const auto arrived = link->receive();
    if (!arrived.empty()) {
        unread.erase(unread.begin(), unread.begin() + static_cast<std::ptrdiff_t>(position));
        position = 0;
        unread.insert(unread.end(), arrived.begin(), arrived.end());
        arrivals.push_back({arrived.size(), wallMillis()});
        send(Event::data);
        if (!life->isAlive || stage != Progress::open || !link) return;
    }
    const Link::State state = link->state();
    if (state == Link::State::closed) end(Event::closed);
    if (state == Link::State::failed) end(Event::ioError);
}

}  // namespace engine
