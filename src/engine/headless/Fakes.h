#pragma once
#include <deque>
#include <map>
#include <set>

#include "engine/Platform.h"
#include "engine/drawing/Bitmap.h"

namespace engine {

/** A device for tests, which only records the requests of the program. */
class NotedPlatform : public Platform {
public:
    std::string versionText() const override { return version; }
    std::string manufacturer() const override { return "Headless"; }
    double dotsPerInch() const override { return density; }
    Size screenSize() const override { return screen; }
    std::string language() const override { return languageCode; }
    void keepAwake(bool on) override { isKeptAwake = on; }
    bool hasApplicationService() const override { return hasService; }
    void setDisplayMode(DisplayMode mode, CutOutMode) override { displayModes.push_back(mode); }
    double safeTopInset() const override { return topInset; }

    std::string version = "Linux", languageCode = "tr";
    double density = 96, topInset = 0;
    Size screen;
    bool isKeptAwake = false, hasService = false;
    std::vector<std::string> addressesOpened;
    std::vector<DisplayMode> displayModes;

private:
    void open(const std::string& address) override { addressesOpened.push_back(address); }
};

class MemoryFileStore : public FileStore {
public:
    bool exists(const std::string& name) const override { return files.contains(name); }
    std::string read(const std::string& name) const override;
    void write(const std::string& name, std::string_view content) override;
    void remove(const std::string& name) override { files.erase(name); }

    std::map<std::string, std::string> files;
    /** Makes every write fail, as on a full disk. */
    bool isFull = false;
};

class MemoryCredentialStore : public CredentialStore {
public:
    std::optional<std::string> get(const std::string& name) override;
    void set(const std::string& name, const std::string& secret) override { secrets[name] = secret; }
    void remove(const std::string& name) override { secrets.erase(name); }

    std::map<std::string, std::string> secrets;
};

class NotedSounds : public SoundPlayer {
public:
    int load(const std::string& file) override;
    void play(int id) override;

    std::vector<std::string> files, played;
    std::set<std::string> missing;
};

/** Answers requests for pictures from a table that the test fills. Slow answers wait for `arrive()`. */
class TablePictures : public PictureFetcher {
public:
    struct Answer {
        std::shared_ptr<const Bitmap> bitmap;
        Failure failure = Failure::io;
        bool isSlow = false;
    };
    int fetch(const std::string& link, Done done) override;
    void cancel(int id) override { running.erase(id); }
    /** Delivers the slow answers that are still waiting. */
    void arrive();

    std::map<std::string, Answer> answers;
    std::vector<std::string> asked;

private:
    struct Order {
        std::string link;
        Done done;
    };
    void answer(int id);
    int lastId = 0;
    std::map<int, Order> running;
};

/** The server's end of a connection, which the test controls. */
struct Peer {
    std::string host;
    int port = 0;
    Link::State state = Link::State::connecting;
    std::vector<std::uint8_t> received;
    std::deque<std::vector<std::uint8_t>> toSend;
    /** True after the client has closed the connection. */
    bool isDropped = false;

    void accept() { state = Link::State::open; }
    void refuse() { state = Link::State::failed; }
    void close() { state = Link::State::closed; }
    /** Sends a block of bytes. The client receives each block separately. */
    void send(std::vector<std::uint8_t> bytes) { toSend.push_back(std::move(bytes)); }
};

/** A network without sockets. The test itself is the server of each connection. */
class MemoryNetwork : public Network {
public:
    std::unique_ptr<Link> connect(const std::string& host, int port) override;
    Peer& last() { return *peers.back(); }
    std::size_t open() const;

    std::vector<std::shared_ptr<Peer>> peers;
    bool acceptsAtOnce = true;
};

}  // namespace engine
