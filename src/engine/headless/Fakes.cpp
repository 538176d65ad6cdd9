#include "engine/headless/Fakes.h"

#include "engine/Runtime.h"

namespace engine {

std::string MemoryFileStore::read(const std::string& name) const {
    const auto file = files.find(name);
    if (file == files.end()) throw std::runtime_error("cannot read " + name);
    return file->second;
}

void MemoryFileStore::write(const std::string& name, std::string_view content) {
    if (isFull) throw std::runtime_error("cannot write " + name + ": the disk is full");
    files[name] = content;
}

std::optional<std::string> MemoryCredentialStore::get(const std::string& name) {
    const auto secret = secrets.find(name);
    return secret == secrets.end() ? std::nullopt : std::optional(secret->second);
}

int NotedSounds::load(const std::string& file) {
    if (missing.contains(file)) return -1;
    files.push_back(file);
    return static_cast<int>(files.size()) - 1;
}

void NotedSounds::play(int id) {
    if (id >= 0 && id < static_cast<int>(files.size())) played.push_back(files[id]);
}

int TablePictures::fetch(const std::string& link, Done done) {
    const int id = ++lastId;
    asked.push_back(link);
    running.emplace(id, Order{link, std::move(done)});
    const auto found = answers.find(link);
    if (found == answers.end() || !found->second.isSlow) runtime().post([this, id] { answer(id); });
    return id;
}

void TablePictures::answer(int id) {
    const auto order = running.extract(id);
    if (order.empty()) return;
    const auto found = answers.find(order.mapped().link);
    const Answer answer = found == answers.end() ? Answer{} : found->second;
    order.mapped().done(answer.bitmap, answer.bitmap ? Failure::none : answer.failure);
}

void TablePictures::arrive() {
    while (!running.empty()) answer(running.begin()->first);
}

namespace {

class MemoryLink : public Link {
public:
    explicit MemoryLink(std::shared_ptr<Peer> peer) : peer(std::move(peer)) {}
    ~MemoryLink() override { peer->isDropped = true; }
    State state() override { return peer->toSend.empty() ? peer->state : State::open; }
    std::vector<std::uint8_t> receive() override {
        if (peer->toSend.empty()) return {};
        auto bytes = std::move(peer->toSend.front());
        peer->toSend.pop_front();
        return bytes;
    }
    void send(std::span<const std::uint8_t> bytes) override {
        peer->received.insert(peer->received.end(), bytes.begin(), bytes.end());
    }

private:
    std::shared_ptr<Peer> peer;
};

}  // namespace

std::unique_ptr<Link> MemoryNetwork::connect(const std::string& host, int port) {
    peers.push_back(std::make_shared<Peer>(Peer{host, port}));
    if (acceptsAtOnce) last().accept();
    return std::make_unique<MemoryLink>(peers.back());
}

std::size_t MemoryNetwork::open() const {
    return static_cast<std::size_t>(
        std::ranges::count_if(peers, [](const auto& peer) { return !peer->isDropped; }));
}

}  // namespace engine
