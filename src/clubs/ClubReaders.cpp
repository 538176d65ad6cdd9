#include "clubs/ClubReaders.h"

#include "facades/LogicClass.h"

void arrived_packetCodeClub(LogicClass&, LogicClass::Body& body) {
    using Reader = void (*)(LogicClass::Body&);
    constexpr Reader readers[] = {
        nullptr,  // the numbers of the readers begin at 1
        clubInfoArrived,
        clubMembersArrived,
        clubChatArrived,
        clubEntranceArrived,
        clubListArrived,
        ownApplicationsArrived,
        applicationsToOurClubArrived,
        clubMembersOnlineArrived,
        buyPointStateArrived,
        clubLeaderboardArrived,
        clubSeasonsArrived,
    };
    const int part = body.readByte();
    if (part > 0 && part < int(std::size(readers))) readers[part](body);
}
