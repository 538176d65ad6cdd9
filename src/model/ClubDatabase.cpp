#include "model/ClubDatabase.h"

#include <algorithm>

#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/Start.h"
#include "model/OurPlayer.h"
#include "protocol/Packet.h"

// ---- Clubs and their players

ClubDatabase::Club ClubDatabase::findOrCreateNewData(double clubID) {
    const auto known = std::ranges::find(dataArray, clubID, [](const Club& club) { return club->clubID; });
    return known != dataArray.end() ? *known : dataArray.emplace_back(std::make_shared<ClubData>(clubID));
}

void ClubDatabase::addData(double clubID, const std::string& name, int amblemIndex) {
    if (!(clubID > 0)) return;  // 0 or less means no club
    const auto club = findOrCreateNewData(clubID);
    club->name = name;
    club->amblemIndex = amblemIndex;
}

ClubDatabase::Club ClubDatabase::ourClub() {
    return OurPlayer::us.clubID > 0 ? findOrCreateNewData(OurPlayer::us.clubID) : nullptr;
}

bool ClubDatabase::amILeaderInMyClan() {
    const auto club = ourClub();
    return club && club->isLeader(OurPlayer::us);
}

bool ClubDatabase::isPlayerInOurClub(const std::string& accountId) {
    const auto club = ourClub();
    return club && club->findMember(accountId);
}

ClubDatabase::PlayerRecord ClubDatabase::findMemberOrCreateAdditionalMember(ClubData& club,
                                                                            const std::string& accountId) {
    if (const auto* member = club.findMember(accountId)) return member->player;
    auto& others = additionalMembersForChat[club.clubID];
    const auto known = std::ranges::find(others, accountId, &Player::facebookID);
    if (known != others.end()) return *known;

    const auto player = others.emplace_back(std::make_shared<Player>());
    player->facebookID = accountId;
    player->facebookName.clear();
    Packet question(C::packetCodePrivateChatGivePlayerInfo);
    question.putUTFStringWithShortInformer(accountId);
    Start::logicClass->sendPacketToHost(question);
    return player;
}

std::vector<ClubDatabase::Introduced> ClubDatabase::playerInfoArrived(const Player& details) {
    std::vector<Introduced> introduced;
    for (const Club& club : dataArray) {
        const auto others = additionalMembersForChat.find(club->clubID);
        if (others == additionalMembersForChat.end()) continue;
        const auto player = std::ranges::find(others->second, details.facebookID, &Player::facebookID);
        if (player == others->second.end()) continue;
        (*player)->facebookName = details.facebookName;
        (*player)->facebookAccountVerified = details.facebookAccountVerified;
        (*player)->win = details.win;
        (*player)->prefersPicture = details.prefersPicture;
        (*player)->pictureIndex = details.pictureIndex;
        (*player)->userFacebookID = details.userFacebookID;
        introduced.push_back({club, *player});
    }
    return introduced;
}

double ClubDatabase::getLastOnlineTimeOfPlayer(const std::string& accountId) {
    const auto state = memberOnlineStates.find(accountId);
    return state == memberOnlineStates.end() ? neverTold : state->second;
}

void ClubDatabase::keepFirstTimes(const ClubData& club, std::vector<ClubChatMessage>& lines) {
    auto& known = firstTimesOfLines[club.clubID];
    std::map<double, double> now;
    for (ClubChatMessage& line : lines) {
        if (const auto first = known.find(line.chatID); first != known.end())
            line.messageTimeClient = first->second;
        now[line.chatID] = line.messageTimeClient;
    }
    known = std::move(now);
}

// ---- At a login

void ClubDatabase::reset() {
    dataArray.clear();
    additionalMembersForChat.clear();
    suggestedClubs = searchedClubs = leaderClubs = nullptr;
    if (std::exchange(isFirstReset, false)) ClubData::loadMarks();
}
