#pragma once
#include "model/CardsOfRummy.h"
#include "server/games/RummyBot.h"
#include "table/CardTable.h"
#include "table/rummy/MasaJokerCombinationPanelS.h"
#include "ui/buttons/MButton.h"

/** Plays Rummy 500 against computer players of the real server. It chooses its moves like a computer
 * player, but makes them with a finger. */
class RummyPlayer : public CardTable {
public:
    RummyPlayer() : CardTable(Edition::rummy) {}

    struct Wish {
        int seats = 2, team = 0;
        /** The points that end a game, divided by ten. 150 points are the least that players can choose. */
        int end = 15;
    };
    void playsWithHousePlayers(const Wish& wish, const std::string& deal = "") {
        server().world().nextDeal = server::cardFaces(deal);
        if (!OurPlayer::IsInSaloon()) {
            sends(Message{asks::enterSaloon}.int32(1));
            waitsUntil([] { return OurPlayer::IsInSaloon(); }, "the saloon");
        }
        auto opening = Message{asks::openTable}.byte(1).int32(OurPlayer::activeSaloonID).int32(100);
        opening.byte(wish.seats).byte(-1);
        sends(opening.byte(wish.seats).byte(wish.team).byte(1).int16(wish.end).byte(1).byte(0).byte(0));
        waitsUntil([] { return OurPlayer::IsInTable(); }, "our table");
        server().world().house.allowed = wish.seats - 1;
        server().world().house.keepCompany(*server().player(index()).table);
        waitsUntil([] { return OurPlayer::activeTable->turnActive; }, "the deal", 60);
        waits(1);
    }

    CardsOfRummy& rummy() const { return *table().gameAs<CardsOfRummy>(); }
    static server::Card asServerCard(const Card& card) { return {card.getAsByte(), card.setIndex}; }
    std::vector<server::Card> serverCardsIn(int area) const {
        std::vector<server::Card> cards;
        for (const auto& card : game().inArea(area))
            if (!card->card.closedCard) cards.push_back(asServerCard(card->card));
        return cards;
    }
    std::vector<server::RummyMeld> melds() const {
        std::vector<server::RummyMeld> all;
        for (const auto& meld : rummy().melds())
            for (auto& cards = all.emplace_back(); const auto& card : meld.cards)
                cards.push_back({asServerCard(card->card), card->face().getAsByte(), card->owner});
        return all;
    }
    Widget cardWithSet(int set) {
        for (const Widget each : robot().all<GenericCardS>())
            if (each->info && each->info->card.setIndex == set) return each;
        return nullptr;
    }

    /** In our turn, makes one move that a computer player would make. Otherwise, lets a moment pass. */
    void playsOneMove() {
        const int held = game().handCardAmounts[table().mySeat];
        if (Start::logicClass->disconnected || !isOurTurn() || held <= 0 || hand().empty() ||
            game().isEmpty() || game().waitingTake()) {
            waits(0.1);
            return;
        }
        const server::RummyBot mind{serverCardsIn(CardInfo::areaHAND), melds(), table().mySeat};
        if (table().lastTakeRequestAtTurn != table().currentTurn) {
            const auto pile = serverCardsIn(CardInfo::areaDROP);
            const auto take = mind.chooseTake(pile);
            if (take.count == 0) {
                if (stock()) taps(stock());
                return;
            }
            const Widget chosen = cardWithSet(pile[pile.size() - take.count].set);
            if (!chosen) return void(waits(0.1));  // the card isn't on the screen yet
            deepTakes += take.count > 1;
            taps(chosen);
            return take.play ? lays(*take.play) : void();
        }
        if (const auto play = mind.choosePlay(); play && held > 1) return lays(*play);
        if (const Widget card = cardWithSet(mind.chooseDiscard().set)) drags(card, {1050, 380});
    }
    /** Plays until `count` games have ended. */
    void playsGames(
        int count, const std::function<void()>& beforeEachMove = [] {}) {
        for (int moves = 0; count > 0; ++moves) {
            ASSERT_LT(moves, 20'000) << server().trace();
            beforeEachMove();
            if (table().gameStarted) {
                playsOneMove();
                continue;
            }
            --count;
            waitsUntil([&] { return table().turnActive; }, "the next game", 60);
        }
    }
    int deepTakes = 0, laidMelds = 0, layOffs = 0, chosenJokers = 0;

private:
    void lays(const server::RummyPlay& play) {
        for (const auto& each : play.cards)
            if (const Widget card = cardWithSet(each.card.set); card && card->info->isInHand()) taps(card);
        // The button that adds the chosen cards to a meld on the table has no text. The test finds this
        // button by its width of 60.
        const auto buttons = robot().all<MButton>();
        const auto add =
            std::ranges::find_if(buttons, [](const MButton* each) { return each->width() == 60; });
        if (play.meld >= 0 && add != buttons.end())
            robot().tap(*add), ++layOffs;
        else if (sees(Storage::getValue("Accept2")))
            robot().tap(Storage::getValue("Accept2")), ++laidMelds;
        waits(0.3);
        while (!robot().all<MasaJokerCombinationPanelS>().empty()) {
            robot().tap(robot().allWithText(Storage::getValue("Select")).front());
            ++chosenJokers;
            waits(0.3);
        }
        waits(0.6);
        if (!game().inArea(CardInfo::areaMELD).empty()) robot().tap(Storage::getValue("Cancel")), waits(0.6);
    }
};
