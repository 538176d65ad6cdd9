#include "model/ClubData.h"

#include <algorithm>

#include "model/OurPlayer.h"

bool ClubData::isMyClub() const { return OurPlayer::us.clubID == clubID; }

const ClubMember* ClubData::findMember(const std::string& accountId) const {
    if (!members) return nullptr;
    const auto member = std::ranges::find_if(
        *members, [&](const ClubMember& each) { return each.player->facebookID == accountId; });
    return member == members->end() ? nullptr : &*member;
}

void ClubData::takeMembers(std::vector<ClubMember> newMembers) {
    std::ranges::stable_sort(newMembers, std::greater{},
                             [](const ClubMember& member) { return member.player->level; });
    int place = 0;
    for (ClubMember& member : newMembers) member.memberId = place++;
    members = std::make_shared<std::vector<ClubMember>>(std::move(newMembers));
}
