#pragma once
#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace server {

struct Player;
class World;

bool isEmailAddress(std::string_view text);

/** Asked on a link of its own before an e-mail login: is there an account, is the password right, mail a new
 * one. */
class EmailChecks {
public:
    struct Mail {
        std::string address;
        std::string password;
    };

    explicit EmailChecks(World& world);

    /** Unless there is one: without it nobody could enter the account from elsewhere. */
    void mailFirstPassword(Player& player);

    /** The passwords that would have been mailed. People read them in the server's news. */
    const std::vector<Mail>& outbox() const { return sent; }

private:
    void mailPassword(Player& player);
    int mailNewPassword(const std::string& address);

    World& world;
    std::vector<Mail> sent;
    std::map<int, double> lastSent;  // by player index
};

}  // namespace server
