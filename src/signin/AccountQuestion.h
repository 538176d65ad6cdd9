#pragma once
#include <functional>
#include <memory>
#include <optional>
#include <string>

#include "engine/network/ByteBuffer.h"
#include "engine/tree/Owner.h"

class ConnectionSocket;

/**
 * A question to the game server about an account, before anybody is signed in. It has a link of its own,
 * which lives until the answer has come or nobody wants it any more: destroying the question takes it back.
 */
class AccountQuestion : public engine::Owner {
public:
    /** As the server knows them. */
    enum class Topic { isAddressKnown = 2, isPasswordRight = 3, mailNewPassword = 4 };
    struct Question {
        Topic topic;
        std::string address;
        std::string password = {};
    };
    struct Answer {
        /** The account's address in the server's words. */
        std::string address;
        int result;
    };
    /** Called once. There is no answer when the link ended before it, or brought something else. */
    using Hearer = std::function<void(const std::optional<Answer>&)>;

    AccountQuestion(Question question, Hearer hearer);
    ~AccountQuestion() override;

private:
    void ask();
    void packetCame(engine::ByteBuffer& packet);
    std::optional<Answer> read(engine::ByteBuffer& body) const;
    void end(const std::optional<Answer>& answer = {});

    const Question question;
    Hearer hearer;
    std::shared_ptr<ConnectionSocket> connection;
};
