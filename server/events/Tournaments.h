#pragma once
#include <array>
#include <list>
#include <vector>

#include "server/events/Event.h"
#include "server/games/GameRounds.h"

namespace server {

/**
 * Whoever wants to play one waits until there are enough, mostly the house's. All sit down at tables of a
 * first round; who wins there plays in the final.
 */
class Tournaments : public Event {
public:
    explicit Tournaments(World& world);

    void forget(const Player& player) override;
    /** The house fills the waiting room at once, and nobody pays. */
    void seatAtOnce(Player& player);
    /** Called for every game; those of other tables are no business of ours. */
    void gameFinished(Table& table, const GameRounds::Outcome& outcome);

private:
    struct Entrant {
        Player* player;
        /** What they would play for, from the cheapest. */
        std::array<bool, 3> tiers{};
    };
    struct Tournament {
        int index = 0;
        int prize = 0;
        /** Table after table. */
        std::vector<Player*> players;
        /** Once the final has begun, by their seats. */
        std::vector<Player*> finalists;
        Table* finalTable = nullptr;
        bool isOver = false;
        int winnerSeat = -1;
        Timer next;
    };

    void join(Player& player, const Fields& wish);
    void leaveRoom(const Player& player);
    void say(const Player& player, const std::string& text) const;
    void gather();
    void enter(const Entrant& entrant);
    Player& houseEntrant();
    void tellRoom(const Player& newcomer) const;
    void tellWaiting(const Message& news, const Player* except = nullptr) const;
    Message counts() const;

    void begin(bool isFree);
    void seat(const std::vector<Player*>& players, int tournament);
    void playOnWithoutUs(Tournament& tournament);
    void win(Tournament& tournament, Player& winner);
    void beginFinal(Tournament& tournament);
    void endFinal(Tournament& tournament, int winnerSeat);
    static void tellStart(const Table& table);
    void report(const Tournament& tournament) const;
    /** Somebody still sits at one of its tables. */
    bool isWatched(const Tournament& tournament) const;
    std::vector<Player*> tableOf(const Tournament& tournament, std::size_t table) const;

    int seats() const;
    std::size_t size() const { return static_cast<std::size_t>(seats() * seats()); }

    World& world;
    int lastIndex = 0;
    std::vector<Entrant> waiting;
    std::list<Tournament> tournaments;
    Timer gathering;
};

}  // namespace server
