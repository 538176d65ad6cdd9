#pragma once
#include <map>
#include <string>
#include <vector>

namespace server {

class World;

/** Asked on a link of its own before an e-mail login: is there an account, is the password right, mail a new
 * one. */
class EmailChecks {
public:
    struct Mail {
        std::string address;
        std::string password;
    };

    explicit EmailChecks(World& world);

    /** The new passwords that would have been mailed; only tests read them. */
    const std::vector<Mail>& outbox() const { return sent; }

private:
    int mailNewPassword(const std::string& address);

    World& world;
    std::vector<Mail> sent;
    std::map<std::string, double> lastSent;
};

}  // namespace server
