#pragma once
#include <functional>
#include <string>
#include <vector>

#include "server/links/Fields.h"
#include "server/links/Framing.h"
#include "server/links/Layout.h"
#include "server/links/Message.h"

namespace server {

class Server;

/**
 * Another player at the other end of a real link, moved by a test: sends packets, reads what comes and can
 * lose the link and take it up again. Shares this server's words for packets, none of its rules.
 */
class OtherPlayer {
public:
    /** Of a server that moves only when it is asked to: waiting for an answer moves it. */
    OtherPlayer(Server& server, std::string device);
    /** Of a server that runs by itself, in a thread or as a program. */
    OtherPlayer(Edition edition, int port, std::string device);
    ~OtherPlayer();
    OtherPlayer(const OtherPlayer&) = delete;
    OtherPlayer& operator=(const OtherPlayer&) = delete;

    void signIn();
    void send(const Message& message);
    void sendRaw(std::span<const std::uint8_t> bytes);

    /** Reads until such a packet comes and returns it; throws when none does. Those before it are skipped. */
    Fields await(const PacketKind& kind);
    /** Everything that has come and was not awaited yet. */
    std::vector<Frame> arrived();
    Fields read(const Frame& frame) const;

    void loseLink();
    /** True when the server takes the login up again. Both sides then send what the other one missed. */
    bool comeBack();
    bool isConnected();

    int index() const { return playerIndex; }
    int seat() const { return ownSeat; }

private:
    void connect();
    void receive();
    void note(const Frame& frame);
    std::optional<Frame> next(const PacketKind& kind);

    Edition edition;
    int port;
    std::string device;
    std::function<void()> moveServer;
    int socket = -1;
    FrameReader reader;
    std::vector<Frame> waiting;
    std::vector<Frame> unacknowledged;
    int sent = 0;
    int received = 0;
    int playerIndex = -1;
    int ownSeat = -1;
    int seats = 4;
};

}  // namespace server
