/*
 * Shows the clubs' ranking of the season from the shared ClubDatabase, and asks the server for a
 * new ranking once, when the tab is built.
 */
#include "events/rankings/ClubLeaderboardPanel.h"

#include "clubs/ClubLister.h"
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "model/ClubDatabase.h"
#include "protocol/Packet.h"

namespace {
constexpr Point listPlace{237, 140};
constexpr int clubRanking = 11;
}  // namespace

void ClubLeaderboardPanel::initialize() {
    headerLabel = addHeader();
    clubs = add(make<ClubLister>(ClubLister::Mode::leaderboardRendering));
    clubs->moveTo(listPlace);
    // Clubs that the client already has are shown at once, before the request below is even sent.
    refreshData();
    Packet request(C::packetCodeClub);
    request.putByte(clubRanking);
    Start::logicClass->sendPacketToHost(request);
}

void ClubLeaderboardPanel::refreshData() {
    if (!ClubDatabase::leaderClubs) return;
    headerLabel.show(seasonEnd());
    clubs->refreshData(*ClubDatabase::leaderClubs);
}
