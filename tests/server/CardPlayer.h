#pragma once
#include <array>
#include <map>
#include "StakedPlayer.h"

#include "server/games/Cards.h"
#include "support/PacketNames.h"

namespace server {

/** A player of Rummy 500 or Gin Rummy who follows the game only by the packets that every client receives. */
class CardPlayer : public StakedPlayer {
public:
    using StakedPlayer::StakedPlayer;
    virtual ~CardPlayer() = default;

    void take() { send(Message{asks::takeCard}.int16(turn).byte(2)); }
    void discard(const Card& card) { send(Message{asks::discardCard}.int16(turn).byte(3).byte(card.set)); }

    /** Reads the packets that have arrived. With `plays`, the player also makes a move in their turn. */
    void follow(bool plays = false) {
        for (const auto& frame : arrived()) {
            const PacketKind kind = rowOf(frame);
            bodies[kind] = toHex(frame.body);
            follow(kind, frame);
        }
        if (plays && playing == seat() && movesMade != movesSeen) {
            movesMade = movesSeen;
            play();
        }
    }

    std::vector<Card> hand, pile;
    int turn = 0, playing = -1, stock = 0;
    bool hasTaken = false;
    std::vector<int> held{0, 0, 0, 0};
    std::vector<Fields> results;
    std::map<PacketKind, std::string> bodies;  // the newest packet of each kind, in hexadecimal

protected:
    virtual void play() = 0;
    /** Reads a packet that exists only in Rummy 500 or only in Gin Rummy. */
    virtual void followMore(const PacketKind& kind, const Fields& news) = 0;
    static std::vector<Card> cardsIn(const Fields& news, std::string_view faces, std::string_view sets) {
        std::vector<Card> cards;
        const auto numbers = news.numbers(sets);
        for (const int face : news.numbers(faces)) cards.push_back({face & 0xFF, numbers.at(cards.size())});
        return cards;
    }
    void begins(int next) {
        playing = next;
        hasTaken = false;
        ++turn;
    }

private:
    void follow(const PacketKind& kind, const Frame& frame) {
        constexpr std::array moves{tells::passed,    tells::cardsLaid,  tells::cardDiscarded,
                                   tells::cardTaken, tells::cardsDealt, tells::gameState,
                                   tells::gameResult};
        if (std::ranges::find(moves, kind) == moves.end()) return;
        const auto news = read(frame);
        ++movesSeen;
        if (kind == tells::cardsDealt) {
            hand = cardsIn(news, "card", "set");
            pile = cardsIn(news, "up", "upset");
            held.assign(4, static_cast<int>(hand.size()));
            stock = news.number("stock");
            turn = 0;
            begins(news.number("seat"));
        }
        if (kind == tells::gameState) {
            hand = cardsIn(news, "own", "ownset");
            pile = cardsIn(news, "pile", "pileset");
            held = news.numbers("held");
            stock = news.number("stock");
            turn = news.number("turn");
            playing = news.number("seat");
            hasTaken = news.flag("taken");
        }
        if (kind == tells::cardTaken) took(news);
        if (kind == tells::cardDiscarded) {
            const Card card{news.number("card") & 0xFF, news.number("set")};
            std::erase(hand, card);
            pile.push_back(card);
            held.at(static_cast<std::size_t>(playing)) = news.number("held");
            if (news.number("place") + 1 != static_cast<int>(pile.size()))
                throw std::logic_error("a wrong place");
            begins(news.number("next"));
        }
        if (kind == tells::gameResult) {
            results.push_back(news);
            playing = -1;
        }
        followMore(kind, news);
        if (hand.size() != static_cast<std::size_t>(held.at(static_cast<std::size_t>(seat())))) {
            throw std::logic_error("counts another number of cards");
        }
    }

    void took(const Fields& news) {
        const int taker = news.number("seat");
        held.at(static_cast<std::size_t>(taker)) = news.number("held");
        hasTaken = true;
        if (news.number("area") == 2) {
            --stock;
            if (taker == seat()) hand.push_back({news.number("card") & 0xFF, news.number("set")});
            return;
        }
        const auto chosen = std::ranges::find(pile, news.number("set"), &Card::set);
        if (taker == seat()) hand.insert(hand.end(), chosen, pile.end());
        pile.erase(chosen, pile.end());
    }

    int movesSeen = 0;
    int movesMade = 0;
};

}  // namespace server
