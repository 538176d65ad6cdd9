#pragma once
#include "table/GinPlayer.h"
#include "table/OkeyTable.h"
#include "table/PistiTable.h"
#include "table/PlayerOf101.h"
#include "table/RummyPlayer.h"

/** A player who plays whole games against computer players, in any of the five editions. */
class AnyGame {
public:
    explicit AnyGame(Edition edition) {
        switch (edition) {
            case Edition::okey:
                plays<OkeyTable>([](auto& table) { table.playsWithHousePlayers(); });
                break;
            case Edition::yuzbir:
                plays<PlayerOf101>([](auto& table) { table.playsWithHousePlayers(); });
                break;
            case Edition::gin:
                plays<GinPlayer>([](auto& table) { table.playsWithAHousePlayer(1); });
                break;
            case Edition::rummy:
                plays<RummyPlayer>([](auto& table) { table.playsWithHousePlayers({}); });
                break;
            case Edition::pisti:
                plays<PistiTable>([](auto& table) { table.playsWithHousePlayers(2); });
                break;
        }
    }

    Client& client() { return *player; }
    /** Opens a table of our own, where computer players join us. */
    void sitsDown() { open(); }
    void playsGames(int count) {
        for (int before = finished(), moves = 0; finished() < before + count; ++moves) {
            ASSERT_LT(moves, 100'000 * count) << client().server().trace();
            playsOneMove();
        }
    }
    void playsOneMove() {
        // In Pişti, the next game begins only after we have closed the result and pressed "Ready".
        for (const char* key : {"Okay", "Ready"})
            if (Start::isPisti && !OurPlayer::activeTable->turnActive &&
                client().sees(Storage::getValue(key)))
                client().taps(Storage::getValue(key));
        move();
    }
    int finished() {
        const auto& account = client().server().player(client().index());
        return account.wins + account.losses;
    }

private:
    template <class Player, class Opening>
    void plays(Opening opening) {
        const auto somebody = std::make_shared<Player>();
        player = somebody;
        open = [somebody, opening] { opening(*somebody); };
        move = [somebody] { somebody->playsOneMove(); };
    }

    std::shared_ptr<Client> player;
    std::function<void()> open, move;
};
