#pragma once
#include "table/Yuzbir.h"

/** Plays 101 with a finger against computer players of the real server. It opens its hand, and adds tiles
 * to melds, as soon as it can. */
class PlayerOf101 : public Client {
public:
    PlayerOf101() : Client(Edition::yuzbir) { signsInAsGuest(); }

    void playsWithHousePlayers() {
        sends(server::Message{asks::enterSaloon}.int32(1))
            .waitsUntil([] { return OurPlayer::IsInSaloon(); }, "the saloon");
        auto wish =
            server::Message{asks::openTable}.byte(1).int32(OurPlayer::activeSaloonID).int32(1'000).byte(4);
        sends(wish.byte(-1).byte(4).byte(0).byte(0).int16(20).byte(1).byte(1).byte(0));
        waitsUntil([] { return OurPlayer::IsInTable(); }, "our table");
    }

    /** In our turn, makes one move. Otherwise, lets a moment pass. */
    void playsOneMove() {
        if (!robot().all<GameEndingPanel101S>().empty())
            // Closes the result without a tap, because the panel about a new level may cover it.
            screens().removeGameEndingPanel101();
        waits(0.1);
        const auto table = OurPlayer::activeTable;
        const auto game = table ? table->gameAs<TilesOf101>() : nullptr;
        if (!game || !table->turnActive || table->playSeat != table->mySeat || game->isEmpty()) return;
        if (table->lastTakeRequestAtTurn != table->currentTurn) {
            robot().tapAt(pile);
            waits(0.5);
            return;
        }
        if (table->lastDropRequestAtTurn == table->currentTurn || game->waitingTake()) return;
        robot().tapAt(orderButton);
        waits(0.4);
        if (game->meldPoints >= game->open101Value || game->hasOpened()) laysWhatFits(*game);
        discards(*game);
    }
    int openings = 0;

private:
    static constexpr Point pile{1143, 430}, orderButton{1236, 581};

    void laysWhatFits(const TilesOf101& game) {
        robot().tap(Storage::getValue("LayMelds"));
        waits(0.3);
        openings += game.hasOpened();
        for (int more = 0; more < 4 && game.hasOpened(); ++more) {
            robot().tap(Storage::getValue("LayOne"));
            waits(0.2);
        }
    }
    /** Discards a tile that costs no penalty, if there is one. */
    void discards(TilesOf101& game) {
        const auto left = game.hand();
        const auto plain =
            std::ranges::find_if(left, [&](const Tile& each) { return !each.okeyTile && !game.fits(each); });
        const Tile& dropped = plain != left.end() ? *plain : left.front();
        for (auto* widget : robot().all<GenericTileS>()) {
            if (!widget->tileInfo || widget->tile.setIndex != dropped.setIndex) continue;
            robot().press(ScriptedTableOf101::middleOf(widget));
            robot().move(ScriptedTableOf101::ourDiscards);
            robot().release(ScriptedTableOf101::ourDiscards);
            return void(waits(0.3));
        }
    }
};
