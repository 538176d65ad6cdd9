#pragma once
#include <string>

/** The chats between two players: one window each. */
class PrivateChatManager {
public:
    virtual ~PrivateChatManager() = default;

    // What the server tells
    virtual void mesajGeldi(const std::string& /*sender*/, const std::string& /*receiver*/,
                            const std::string& /*text*/, int /*code*/) {}
    virtual void playerInfoArrived(const std::string& /*account*/, const std::string& /*name*/,
                                   bool /*isVerified*/, int /*picture*/, int /*pictureIndex*/,
                                   const std::string& /*socialId*/) {}
    /** What became of a request to be friends, or to be no more; one of ArkadasListesi's. */
    virtual void friendErrorArrived(int /*result*/, const std::string& /*account*/) {}
};
