#include "clubs/ClubLister.h"

#include "clubs/ClubWindow.h"
#include "clubs/MItemRendererClub.h"

namespace {

// Design units
constexpr double rowGap = 10, aroundRows = 20;

constexpr Size sizeOf(ClubLister::Mode mode) {
    switch (mode) {
        case ClubLister::Mode::leaderboardRendering:
            return {805, 520};
        case ClubLister::Mode::championsRendering:
            return {1060, 490};
        case ClubLister::Mode::plain:
            break;
    }
    return {805, 413};
}

}  // namespace

ClubLister::ClubLister(Mode mode) : mode(mode) { resizeTo(sizeOf(mode)); }

void ClubLister::initialize() {
    list = add(clubLook::list({0, 0, ownWidth(), ownHeight()}, {rowGap, aroundRows, aroundRows},
                              [mode = mode] { return Ref<ListRow>(make<MItemRendererClub>(mode)); }));
}

void ClubLister::refreshData(const std::vector<std::shared_ptr<ClubData>>& clubs) {
    list->collection().removeAll();
    for (const auto& club : clubs) list->collection().append(club);
}

void ClubLister::refreshData(const std::vector<ClubSeasonEndData>& seasons) {
    list->collection().removeAll();
    for (const auto& season : seasons) list->collection().append(std::make_shared<ClubSeasonEndData>(season));
}
