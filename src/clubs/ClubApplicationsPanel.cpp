#include "clubs/ClubApplicationsPanel.h"

#include "clubs/MItemRendererClubApplication.h"
#include "model/ClubDatabase.h"
#include "texts/Storage.h"

namespace {

// Design units of the layout
constexpr FittedText::Place headerPlace{200, 154, 880};
constexpr Rectangle listPlace{237, 225, 805, 413};
constexpr double rowGap = 10, aroundRows = 20;

}  // namespace

void ClubApplicationsPanel::initialize() {
    ClubWindow::initialize();
    addBoard();
    header = FittedText(*this, headerPlace, {.sizes = {25, 18}, .hasShadow = false});
    addBlueLine(300, 220, 680);
    list = add(clubLook::list(listPlace, {rowGap, aroundRows, aroundRows},
                              [] { return Ref<ListRow>(make<MItemRendererClubApplication>()); }));
    addCloseButton();
    refreshData();
}

void ClubApplicationsPanel::refreshData() {
    const auto club = ClubDatabase::ourClub();
    if (!club) return;
    list->collection().removeAll();
    if (club->applications)
        for (const ClubApplication& application : *club->applications)
            list->collection().append(std::make_shared<ClubApplication>(application));
    const std::size_t count = list->collection().length();
    header.show(count == 0 ? Storage::getValue("ClubApplicationZero")
                           : Storage::fill("ClubApplicationFound", {std::to_string(count)}));
    club->completedSeeingApplicationsNow();
}

void ClubApplicationsPanel::refreshPlayerData(const std::shared_ptr<Player>& player) {
    Collection& applications = list->collection();
    for (std::size_t place = 0; place < applications.length(); ++place)
        if (applications.at(place).as<ClubApplication>()->player == player) applications.updateAt(place);
}
