#pragma once
#include "model/PistiDeal.h"
#include "model/Table.h"
#include "server/games/PistiBot.h"
#include "support/Client.h"
#include "support/SaloonMessages.h"
#include "table/OurTable.h"
#include "ui/pieces/GenericCardS.h"

/** A player at a table of Pişti, who sees the cards and taps on them. */
class PistiTable : public Client {
public:
    PistiTable() : Client(Edition::pisti, {.stage = {480, 800}}) {
        server().world().house.allowed = 0;
        signsInAsGuest();
    }

    PistiTable& opensTable(int seats, int endCode = 5) {
        sends(server::Message{asks::enterSaloon}.int32(1));
        waitsUntil([] { return OurPlayer::IsInSaloon(); }, "the saloon");
        auto wish = server::Message{asks::openTable}.int32(1).byte(seats).byte(endCode).byte(1);
        sends(wish.byte(secondsToPlay).byte(0).int16(0).int16(0));
        waitsUntil([] { return OurPlayer::IsInTable(); }, "our table");
        return *this;
    }
    PistiTable& gathersHousePlayers(int count) {
        server().world().house.allowed = count;
        server().world().house.keepCompany(*server().player(index()).table);
        waitsUntil([] { return table().getCurrentPlayerAmount() == table().playerAmount; }, "the others", 60);
        return *this;
    }
    PistiTable& playsWithHousePlayers(int seats, int endCode = 5) {
        opensTable(seats, endCode).gathersHousePlayers(seats - 1).taps(Storage::getValue("Ready"));
        waitsUntil([] { return table().turnActive; }, "the deal", 60);
        return *this;
    }

    int secondsToPlay = 10;

    static Table& table() { return ourTable(); }
    static PistiDeal& deal() { return *table().gameAs<PistiDeal>(); }
    static bool isOurTurn() {
        return OurPlayer::activeTable && table().turnActive && table().playSeat == table().mySeat;
    }

    /** The cards in our hand, from left to right. */
    std::vector<GenericCardS*> hand() {
        auto cards = robot().all<GenericCardS>();
        std::erase_if(cards, [](const GenericCardS* card) { return card->card.position < 0; });
        return cards;
    }
    /** The cards on the pile, face up or face down, with the oldest one first. */
    std::vector<GenericCardS*> pile() {
        auto cards = robot().all<GenericCardS>();
        std::erase_if(cards,
                      [](const GenericCardS* card) { return card->card.position >= 0 || card->isSmall; });
        return cards;
    }
    std::size_t backs() {
        return std::size_t(std::ranges::count_if(robot().all<GenericCardS>(),
                                                 [](const auto* card) { return card->isSmall; }));
    }
    static Point leftEdgeOf(const Node* card) {
        const Rectangle box = card->stageBox();
        return {std::round(box.x + 10), std::round(box.y + 10)};
    }
    /** Taps on a card of our hand to play it. The first card from the left has the place 0. */
    void plays(std::size_t place) { robot().tapAt(leftEdgeOf(hand().at(place))); }

    /** In our turn, plays the card that a computer player would play. Otherwise, lets one frame pass. */
    void playsOneMove() {
        const auto held = deal().playerCards[table().mySeat];
        if (!isOurTurn() || held.empty() || deal().alreadySendCurrentTurnCard) return robot().frame();
        const auto asServerCards = [](const PistiDeal::Cards& cards) {
            std::vector<server::Card> found;
            for (const Card& card : cards) found.push_back(server::Card::ofFace(card.getAsByte()));
            return found;
        };
        plays(server::PistiBot::choose(asServerCards(held), asServerCards(deal().groundCards), {}));
    }
};

/** A table of Pişti at which the test sends the server's packets. We are on seat 0. */
class ScriptedPistiTable : public PistiTable {
public:
    using Message = server::Message;
    // The numbers that the server uses for these cards
    static constexpr int heartFive = 0x15, clubFive = 0x45, spadeJack = 0x8B, diamondTwo = 0x22,
                         heartKing = 0x1D;

    explicit ScriptedPistiTable(int seats = 4) {
        server().takesFirst = [this](auto&, const auto& request) {
            const bool isOurs = isOneOf(request, {asks::leaveTable, asks::beReady, asks::playCard});
            if (isOurs) requests.push_back(rowOf(request));
            return isOurs;
        };
        hears(said::saloonEntered()).hears(said::weSatDown(0, seats));
        for (int seat = 1; seat < seats; ++seat)
            hears(said::neighbourSatDown(seat, 900 + seat, names[std::size_t(seat)]));
    }

    ScriptedPistiTable& hears(const Message& message) { return Client::hears(message), *this; }
    ScriptedPistiTable& waits(double seconds) { return Client::waits(seconds), *this; }

    ScriptedPistiTable& starts() {
        return hears(Message{tells::tableStatus}.int32(said::saloon).int32(said::table).byte(16));
    }
    ScriptedPistiTable& deals(int firstSeat = 0) {
        hears(Message{tells::dealBegins}
                  .byte(heartFive)
                  .byte(clubFive)
                  .byte(spadeJack)
                  .byte(diamondTwo)
                  .byte(heartKing)
                  .byte(firstSeat));
        return *this;
    }
    static constexpr int nobody = -1;
    /** The server reports that a player has played a card. In this packet, all seats have the same points. */
    ScriptedPistiTable& reports(int seat, int card, int next, int taker = nobody, bool isLast = false) {
        return hears(report(seat, card, next, taker, isLast));
    }
    static Message report(int seat, int card, int next, int taker = nobody, bool isLast = false) {
        Message report = Message{tells::cardPlayed}.byte(seat).byte(card).byte(taker).byte(-2);
        for (int each = 0; each < table().playerAmount; ++each) report.byte(2).int16(3).byte(5);
        return report.byte(next).byte(10).flag(isLast);
    }

    std::vector<server::PacketKind> takeRequests() {
        waits(0.2);
        return std::exchange(requests, {});
    }

    static constexpr std::array names{"", "Can <b>", "Defne", "Ege"};

private:
    std::vector<server::PacketKind> requests;
};
