#include "clubs/ClubsSuggestedPanel.h"

#include "clubs/ClubLister.h"
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "model/ClubDatabase.h"
#include "protocol/Packet.h"
#include "texts/Storage.h"

namespace {

// Design units of the layout
constexpr FittedText::Place headerPlace{150, 176, 980};
constexpr Point listPlace{237, 225};

constexpr int suggestClubs = 3;

}  // namespace

void ClubsSuggestedPanel::initialize() {
    ClubWindow::initialize();
    addBoard();
    addTitle(Assets::clubs_TR, Assets::clubs_EN);
    header = FittedText(*this, headerPlace, {.sizes = {25, 20}, .hasShadow = false});
    addBlueLine(300, 220, 680);
    lister = add(make<ClubLister>());
    lister->moveTo(listPlace);
    addCloseButton();

    if (ClubDatabase::suggestedClubs) refreshData(*ClubDatabase::suggestedClubs);
    Packet request(C::packetCodeClub);
    request.putByte(suggestClubs);
    Start::logicClass->sendPacketToHost(request);
}

void ClubsSuggestedPanel::refreshData(const std::vector<std::shared_ptr<ClubData>>& clubs) {
    auto others = clubs;
    std::erase_if(others, [](const auto& club) { return club->isMyClub(); });
    header.show(Storage::fill("ClubSugFound", {std::to_string(others.size())}));
    lister->refreshData(others);
}
