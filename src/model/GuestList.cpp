#include "model/GuestList.h"

#include "facades/Start.h"
#include "model/OurPlayer.h"
#include "model/Table.h"

namespace {

bool canBeInvited(const Player& player) {
    // In Pişti, only the server knows which players accept invitations. The client assumes that every player
    // accepts them.
    const bool isWilling = Start::isPisti || player.isInviteEnabled;
    return isWilling && !player.inGame &&
           !OurPlayer::activeTable->invitedAccounts.contains(player.facebookID);
}

}  // namespace

int GuestList::placeOf(const Player& player) const {
    int place = 0;
    for (const engine::Record& record : *players) {
        if (record.as<Player>()->playerIndex == player.playerIndex) return place;
        ++place;
    }
    return -1;
}

void GuestList::fillAnew() {
    players->removeAll();
    for (const PlayerRecord& player : OurPlayer::playersOfSaloon) update(player);
}

bool GuestList::update(const PlayerRecord& player) {
    if (!OurPlayer::IsInTable() || player->playerIndex == OurPlayer::us.playerIndex) return false;
    if (!canBeInvited(*player)) {
        remove(*player);
        return false;
    }
    if (placeOf(*player) < 0) players->append(player);
    return true;
}

void GuestList::redraw(const Player& player) {
    if (const int place = placeOf(player); place >= 0) players->updateAt(std::size_t(place));
}

void GuestList::remove(const Player& player) {
    if (const int place = placeOf(player); place >= 0) players->removeAt(std::size_t(place));
}
