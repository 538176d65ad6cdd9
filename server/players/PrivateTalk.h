#pragma once
#include <string>

namespace server {

struct Player;
class World;

/** Lines between two players, who need not be in the same saloon; and who somebody is. */
class PrivateTalk {
public:
    explicit PrivateTalk(World& world);

    /** A line of the house. */
    void write(const Player& from, const Player& to, const std::string& text) const;

private:
    void pass(const Player& from, const std::string& to, const std::string& text) const;
    void answerByHouse(const Player& house, const Player& player) const;

    World& world;
};

}  // namespace server
