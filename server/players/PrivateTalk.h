#pragma once
#include <map>
#include <string>
#include <vector>

namespace server {

struct Player;
class World;

/** Lines between two players, who need not be in the same saloon; and who somebody is. */
class PrivateTalk {
public:
    explicit PrivateTalk(World& world);

    /** A line of the house. */
    void write(const Player& from, const Player& to, const std::string& text) const;

    /** The reader's link is back, and brings what was written meanwhile. */
    void linkBack(const Player& reader);
    /** The reader's login is over: whoever wrote since the link was lost hears that nothing arrived. */
    void loginEnded(const Player& reader);

private:
    /** Sent to somebody without a link, who may still come back for it. */
    struct Waiting {
        std::string from;
        std::string to;
        std::string text;
    };

    void pass(const Player& from, const std::string& to, const std::string& text);
    void complain(const Player& player, const std::string& about);
    void answerByHouse(const Player& house, const Player& player) const;

    World& world;
    std::vector<Waiting> waiting;
    std::map<int, std::vector<double>> complaints;  // by player, when the last ones came
};

}  // namespace server
