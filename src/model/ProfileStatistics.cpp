// Stores the statistics from the server in the record of the player whom the profile popup shows. Statistics
// of other players are ignored.
#include "facades/C.h"
#include "model/OurPlayer.h"
#include "model/Player.h"

void C::kisiBilgiEkraniInfoObjectUpdate(int playerIndex, const PlayerStatistics& statistics) {
    const auto shown = kisiBilgiEkraniInfoObject;
    if (!shown || shown->playerIndex != playerIndex) return;
    shown->receivedStats(statistics);
    if (playerIndex == OurPlayer::us.playerIndex) OurPlayer::receivedStats(statistics);
}
