#pragma once
#include <array>

#include "server/games/Game.h"
#include "server/games/PistiBot.h"

namespace server {

/** A game of Pişti: deals of 48 plays until a side reaches the table's points and is ahead. */
class PistiGame : public Game {
public:
    using Game::Game;

    void begin() override;
    void move(int seat, int code, const Fields& move) override;
    void seatChangedHands(int seat) override;
    void tellState(const Player& player, int seat) const override;

private:
    static constexpr int nobody = -1;
    static constexpr int notMissed = -2;

    struct Score {
        int pistis = 0;
        int points = 0;  // of cards
    };
    struct Hand {
        std::vector<Card> cards;
        Score score;
        int taken = 0;  // cards
        int missedTurns = 0;
    };
    using Scores = std::array<Score, 4>;

    /** In this order: three closed cards, the open one, then hand after hand from the first player on. */
    void deal();
    void dealHands();
    void play(std::size_t place, int missed = notMissed);
    void takePile(int taker);
    /** The last pile and the points for most cards. */
    void closeDeal();
    void finish(int side);
    void playBot() override;
    void runOutOfTime() override;

    int totalOf(int seat) const;
    int totalOfSide(int side) const { return totalOf(side) + totalOf(side + 2); }
    /** Who has won after a deal, or nobody yet. */
    int winner() const;
    void addScores(Message& message) const;
    Hand& handOf(int seat) { return hands[static_cast<std::size_t>(seat)]; }
    const Hand& handOf(int seat) const { return hands[static_cast<std::size_t>(seat)]; }

    std::array<Hand, 4> hands;
    std::vector<Card> pile;   // the top card last
    std::vector<Card> stock;  // the next one last
    std::vector<Scores> finishedDeals;
    PistiBot::Seen seen{};
    bool isFirstPile = true;  // three of its cards lie face down
    int lastTaker = nobody;
    int starter = 0;
    int turn = 1;  // the number of the play within the deal
    int seat = 0;  // whose turn it is
};

}  // namespace server
