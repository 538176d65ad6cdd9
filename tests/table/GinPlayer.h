#pragma once
#include "model/CardsOfGin.h"
#include "server/games/GinBot.h"
#include "table/CardTable.h"
#include "ui/buttons/MButton.h"

/** Plays Gin against a computer player of the real server. It chooses its moves like a computer player, but
 * makes them with a finger. */
class GinPlayer : public CardTable {
public:
    GinPlayer() : CardTable(Edition::gin) {}

    void playsWithAHousePlayer(int end, const std::string& deal = "") {
        server().world().nextDeal = server::cardFaces(deal);
        if (!OurPlayer::IsInSaloon()) {
            sends(Message{asks::enterSaloon}.int32(1));
            waitsUntil([] { return OurPlayer::IsInSaloon(); }, "the saloon");
        }
        auto opening =
            Message{asks::openTable}.byte(1).int32(OurPlayer::activeSaloonID).int32(100).byte(2).byte(-1);
        sends(opening.byte(2).byte(0).byte(0).int16(end).byte(1).byte(0).byte(0));
        waitsUntil([] { return OurPlayer::IsInTable(); }, "our table");
        server().world().house.allowed = 1;
        server().world().house.keepCompany(*server().player(index()).table);
        waitsUntil([] { return OurPlayer::activeTable->turnActive; }, "the deal", 60);
        waits(1);
    }

    CardsOfGin& gin() const { return *table().gameAs<CardsOfGin>(); }
    std::vector<server::Card> handAsServerCards() const {
        std::vector<server::Card> cards;
        for (const auto& card : game().inArea(CardInfo::areaHAND))
            if (!card->card.closedCard) cards.push_back({card->card.getAsByte(), card->card.setIndex});
        return cards;
    }
    Widget cardWithSet(int set) {
        for (const Widget each : robot().all<GenericCardS>())
            if (each->info && each->info->card.setIndex == set) return each;
        return nullptr;
    }

    /** In our turn, makes one move that a computer player would make. Otherwise, lets a moment pass. */
    void playsOneMove() {
        if (!isOurTurn() || game().isEmpty() || game().waitingTake() || !game().pileTop()) {
            waits(0.1);
            return;
        }
        const auto cards = handAsServerCards();
        const int limit = table().knockValue;
        if (table().lastTakeRequestAtTurn != table().currentTurn) {
            const Card open = game().pileTop()->card;
            const Widget shown = cardWithSet(open.setIndex);
            if (!shown) return void(waits(0.1));  // the card isn't on the screen yet
            if (server::GinBot::wants(cards, {open.getAsByte(), open.setIndex}, limit))
                taps(shown);
            else if (gin().isCardTakingPassingRound)
                robot().tap(Storage::getValue("PassBig")), ++passes, waits(0.5);
            else
                taps(stock());
            return;
        }
        if (const auto finish = server::GinBot::findFinish(cards, limit)) return finishes(*finish);
        if (const Widget card = cardWithSet(server::GinBot::chooseDiscard(cards).set))
            drags(card, {730, 280});
    }
    int passes = 0, knocks = 0, gins = 0;

private:
    /** Puts the melds side by side, and presses the button that appears then. */
    void finishes(const server::GinBot::Finish& finish) {
        for (const auto& meld : finish.layout.melds)
            for (const auto& card : meld) drags(cardWithSet(card.set), {1240, 640});
        for (const char* key : {"BigGin", "Gin"})
            if (const auto found = robot().allWithText(Storage::getValue(key)); !found.empty()) {
                ++gins;
                robot().tap(found.front());
                waits(1);
                return;
            }
        robot().tap(Storage::getValue("KnockFor") + " " + std::to_string(gin().found().deadwoodFinal));
        ++knocks;
        waits(1);
    }
};
