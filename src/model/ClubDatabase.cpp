#include "model/ClubDatabase.h"

#include <algorithm>

std::shared_ptr<ClubData> ClubDatabase::findOrCreateNewData(double clubID) {
    const auto known = std::ranges::find(dataArray, clubID, [](const auto& club) { return club->clubID; });
    return known != dataArray.end() ? *known : dataArray.emplace_back(std::make_shared<ClubData>(clubID));
}

void ClubDatabase::addData(double clubID, const std::string& name, int amblemIndex) {
    if (!(clubID > 0)) return;  // no club
    const auto club = findOrCreateNewData(clubID);
    club->name = name;
    club->amblemIndex = amblemIndex;
}
