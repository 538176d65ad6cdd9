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

/** A player at a table of Gin or Rummy 500: sees cards by where they lie, and moves them with a finger. */
class CardTable : public Client {
public:
    using Message = server::Message;
    using Widget = GenericCardS*;

    explicit CardTable(Edition edition, Device device = {}) : Client(edition, device) {
        server().world().house.allowed = 0;
        signsInAsGuest();
    }

    // What lies there
    const Table& table() const { return ourTable(); }
    CardsInPlay& game() const { return *table().gameAs<CardsInPlay>(); }
    /** As people write them: "10h", "qs", "joker1"; "?" while we don't know. */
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
    /** Every card with its place, as a text that two moments can be compared by. */
    std::string everything() {
        std::string text;
        for (const auto& each : game().all())
            if (const Widget widget = each->card.closedCard ? nullptr : card(written(each->face())))
                text += written(each->face()) + "@" + std::to_string(each->area) + ":" +
                        std::to_string(int(widget->x())) + "," + std::to_string(int(widget->y())) + " ";
        return text;
    }
    bool isOurTurn() const { return table().turnActive && table().playSeat == table().mySeat; }

    // What the finger does
    /** The corner that no other card covers. */
    static Point cornerOf(const Node* card) {
        const Rectangle box = card->stageBox();
        return {std::round(box.x + 12), std::round(box.y + 12)};
    }
    void taps(const Node* card) {
        robot().tapAt(cornerOf(card));
        waits(0.6);
    }
    /** By its corner, so that its middle comes to that place. */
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

/** A card table where the test speaks for the server: we sit on seat 0, the others around us. */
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

    /** Our cards are numbered from 0, the open one is 50. */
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
    /** From the stock; only our own card is told. */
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

    /** What we have sent since the last look: names and bodies. */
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
