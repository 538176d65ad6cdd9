#pragma once
#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace server {

struct Player;
class World;

bool isEmailAddress(std::string_view text);

/** Helps players who sign in with an e-mail address. Before the login, the client can ask whether an account
 * exists and whether a password is right, and can request a new password. The client opens a separate
 * connection for these questions. */
class EmailChecks {
public:
    struct Mail {
        std::string address;
        std::string password;
    };

    explicit EmailChecks(World& world);

    /** Sends the player a password by e-mail if the account has none. The player needs it to sign in on
     * another device. */
    void mailFirstPassword(Player& player);

    /** The passwords that a real server would send by e-mail. This server prints them among its
     * messages instead. */
    const std::vector<Mail>& outbox() const { return sent; }

private:
    void mailPassword(Player& player);
    int mailNewPassword(const std::string& address);

    World& world;
    std::vector<Mail> sent;
    std::map<int, double> lastSent;  // the time of the last e-mail, by player index
};

}  // namespace server
