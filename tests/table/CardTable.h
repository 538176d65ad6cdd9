#pragma once
#include <gmock/gmock.h>

#include "model/CardsInPlay.h"
#include "model/Table.h"
#include "server/games/Cards.h"
#include "support/Client.h"
#include "support/SaloonMessages.h"
#include "table/MasaEkraniS.h"
#include "table/OurTable.h"
#include "ui/pieces/GenericCardS.h"

/** A player at a table of Gin or Rummy 500, who finds cards by their faces and moves them with a finger. */
class CardTable : public Client {
public:
    using Message = server::Message;
    using Widget = GenericCardS*;

    explicit CardTable(Edition edition, Device device = {}) : Client(edition, device) {
        server().world().house.allowed = 0;
        signsInAsGuest();
    }

    // ---- The state of the table
    const Table& table() const { return ourTable(); }
    CardsInPlay& game() const { return *table().gameAs<CardsInPlay>(); }
    /** The short name of a card, such as "10h", "qs" or "joker1", or "?" for a card that is face down. */
    static std::string written(const Card& card) {
        return card.closedCard ? "?" : server::written(server::Card::ofFace(card.getAsByte()));
    }
    std::string cardsIn(int area) const {
        std::string text;
        for (const auto& card : game().inArea(area))
            text += (text.empty() ? "" : " ") + written(card->face());
        return text;
    }
    std::string hand() const { return cardsIn(CardInfo::areaHAND); }
    std::string pile() const { return cardsIn(CardInfo::areaDROP); }
    Widget card(const std::string& face) {
        for (const Widget each : robot().all<GenericCardS>())
            if (each->info && written(each->info->face()) == face) return each;
        return nullptr;
    }
    Widget stock() {
        for (const Widget each : robot().all<GenericCardS>())
            if (each->info && each->info == game().stockTop()) return each;
        return nullptr;
    }
    /** All visible cards with their places as one text, so that a test can compare two moments. */
    std::string everything() {
        std::string text;
        for (const auto& each : game().all())
            if (const Widget widget = each->card.closedCard ? nullptr : card(written(each->face())))
                text += written(each->face()) + "@" + std::to_string(each->area) + ":" +
                        std::to_string(int(widget->x())) + "," + std::to_string(int(widget->y())) + " ";
        return text;
    }
    bool isOurTurn() const { return table().turnActive && table().playSeat == table().mySeat; }

    // ---- Moves of the finger
    /** A point near the card's upper left corner, which its neighbours don't cover. */
    static Point cornerOf(const Node* card) {
        const Rectangle box = card->stageBox();
        return {std::round(box.x + 12), std::round(box.y + 12)};
    }
    void taps(const Node* card) {
        robot().tapAt(cornerOf(card));
        waits(0.6);
    }
    /** Holds the card by its corner, and drags it until its middle is at `place`. */
    void drags(const Node* card, Point place) {
        const Rectangle box = card->stageBox();
        const Point corner = cornerOf(card);
        const Point target = place - Point{box.x + box.width / 2, box.y + box.height / 2} + corner;
        robot().press(corner);
        waits(0.1);
        robot().move({(corner.x + target.x) / 2, (corner.y + target.y) / 2});
        waits(0.1);
        robot().move(target);
        waits(0.1);
        robot().release(target);
        waits(0.6);
    }
};

/** A table of Gin or Rummy 500 at which the test sends the server's packets. We are on seat 0. */
class ScriptedCardTable : public CardTable {
public:
    explicit ScriptedCardTable(Edition edition, int seats = 2) : CardTable(edition) {
        server().takesFirst = [this](auto&, const auto& request) {
            const bool isMove = isOneOf(
                request, {asks::takeCard, asks::discardCard, asks::layCards, asks::pass, asks::finishGin});
            if (isMove) moves.push_back(request);
            return isMove;
        };
        hears(said::saloonEntered()).hears(said::weSatDown(0, seats));
        for (int seat = 1; seat < seats; ++seat)
            hears(said::neighbourSatDown(seat, 900 + seat, names[std::size_t(seat)]));
        hears(Message{tells::tableStatus}.int32(said::saloon).int32(said::table).byte(16));
    }

    static std::vector<int> faces(const std::string& cards) { return server::cardFaces(cards); }
    static int face(const std::string& card) { return faces(card).front(); }

    /** Deals us these cards with the numbers 0, 1, 2 and so on. `up` is the open card with the number 50. */
    void deals(const std::string& cards, const std::string& up, int firstSeat = 0, int stock = 25) {
        hears(dealOf(cards, up, firstSeat, stock));
        waits(1);
    }
    static Message dealOf(const std::string& cards, const std::string& up, int firstSeat, int stock) {
        const auto hand = faces(cards);
        Message deal = Message{tells::cardsDealt}.byte(int(hand.size()));
        for (int set = 0; const int each : hand) deal.byte(each).byte(set++);
        deal.byte(face(up)).byte(50).byte(stock).byte(firstSeat).byte(30);
        if (Start::isGin) deal.byte(10);
        return deal;
    }
    /** A player takes a card from the stock. The server names the card only if it is ours. */
    void takes(int seat, int held, const std::string& card = "", int set = 0) {
        Message take = Message{tells::cardTaken}.byte(seat).byte(CardInfo::areaTAKE).byte(held);
        if (!card.empty()) take.byte(face(card)).byte(set);
        hears(take);
        waits(0.6);
    }
    void discards(const std::string& card, int set, int held, int place, int next, int misses = 0) {
        hears(discardOf(card, set, held, place, next, misses));
        waits(0.6);
    }
    static Message discardOf(const std::string& card, int set, int held, int place, int next,
                             int misses = 0) {
        return Message{tells::cardDiscarded}
            .byte(held)
            .byte(face(card))
            .byte(set)
            .byte(place)
            .byte(misses)
            .byte(next)
            .byte(30);
    }

    /** The names and contents of the moves that we have sent since the last call. */
    std::string takeMoves() {
        waits(0.1);
        std::string text;
        for (const auto& move : std::exchange(moves, {}))
            text +=
                std::string(text.empty() ? "" : " | ") + rowOf(move).name + " " + server::toHex(move.body);
        return text;
    }

private:
    static constexpr std::array names{"", "Can", "Ece", "Ada"};
    std::vector<server::Request> moves;
};
