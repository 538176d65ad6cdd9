#include "clubs/ClubSearchPanel.h"

#include "clubs/ClubLister.h"
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "model/ClubDatabase.h"
#include "protocol/Packet.h"
#include "texts/Storage.h"
#include "ui/buttons/MButtonVariants.h"

namespace {

// Design units of the layout
constexpr Rectangle input{385, 136, 350, 50}, searchButton{745, 136, 150, 50};
constexpr double inputText = 24, buttonText = 24;
constexpr int longestName = 16;
constexpr FittedText::Place headerPlace{150, 266, 980};
constexpr Point listPlace{237, 225};
constexpr Rectangle magnifierPlace{545, 362, 190, 190};
constexpr double magnifierAlpha = 0.16;

constexpr int findClubs = 10;
constexpr double pauseMillis = 2'500;

}  // namespace

void ClubSearchPanel::initialize() {
    ClubWindow::initialize();
    addBoard();
    addTitle(Assets::clubs_TR, Assets::clubs_EN);
    nameInput = add(clubLook::writingField(input, inputText));
    nameInput->setMaxChars(longestName);
    nameInput->on(Event::enter, this, [this] { search(); });
    addButton<MButtonBlue>(searchButton, Storage::getValue("Search"), buttonText, [this] { search(); });
    addBlueLine(300, 220, 680);
    magnifier = addPicture(*this, Assets::searchicon, magnifierPlace);
    magnifier->setAlpha(magnifierAlpha);
    lister = add(make<ClubLister>());
    lister->moveTo(listPlace);
    header = FittedText(*this, headerPlace, {.sizes = {25, 20}, .hasShadow = false});
    header.show(Storage::getValue("ClubSearchExp"));
    addCloseButton();
    if (ClubDatabase::searchedClubs) refreshData(*ClubDatabase::searchedClubs);
}

void ClubSearchPanel::search() {
    const std::string name = nameInput->text();
    const double now = Tools::getTimeInMillis();
    if (name.empty() || now - lastRequestTime <= pauseMillis) return;
    lastRequestTime = now;
    Packet request(C::packetCodeClub);
    request.putByte(findClubs);
    request.putUTFStringWithShortInformer(name);
    Start::logicClass->sendPacketToHost(request);
}

void ClubSearchPanel::refreshData(const std::vector<std::shared_ptr<ClubData>>& clubs) {
    header.show(clubs.empty() ? Storage::fill("ClubSugFound", {"0"}) : "");
    magnifier->setVisible(false);
    lister->refreshData(clubs);
}
