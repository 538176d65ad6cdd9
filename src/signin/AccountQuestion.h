#pragma once
#include <functional>
#include <memory>
#include <optional>
#include <string>

#include "engine/network/ByteBuffer.h"
#include "engine/tree/Owner.h"

class ConnectionSocket;

/**
 * A question to the game server about an account, before the player has signed in. It uses a connection of
 * its own, which is closed after the answer. Destroying the object cancels the question.
 */
class AccountQuestion : public engine::Owner {
public:
    /** The values are the server's codes for these questions. */
    enum class Topic { isAddressKnown = 2, isPasswordRight = 3, mailNewPassword = 4 };
    struct Question {
        Topic topic;
        std::string address;
        std::string password = {};
    };
    struct Answer {
        /** The e-mail address of the account, as the server writes it. */
        std::string address;
        int result;
    };
    /** Called once. The answer has no value if the connection ended too early, or if the server sent
     * something unexpected. */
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
