#include "clubs/ClubsPanel.h"

#include "engine/text/Utf8.h"
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "model/ClubDatabase.h"
#include "model/OurPlayer.h"
#include "texts/Storage.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/players/ClubAmblem.h"

namespace {

// Design units of the layout
constexpr double rowLeft = 365, firstRowTop = 170, rowStep = 100;
constexpr Size rowSize{550, 80};
constexpr double usualText = 22, foundingText = 27;
constexpr int longClubName = 14;
constexpr Rectangle icon{35, -1, 80, 80};
constexpr Point badgeOnButton{40, 5};
constexpr double badgeSide = 70;

/** The first button has a golden edge of this width, so it is larger than the other buttons. */
constexpr engine::Paddings rim{3, 3, 3, 5};
constexpr Rectangle rimMiddle{50, 40, 326, 63};
constexpr double rimScale = 0.6;

constexpr Size pennantSize{150, 380};
constexpr double pennantLefts[] = {182, 948}, pennantTop = 158;
constexpr Point ourBadge{25, 108};
constexpr double ourBadgeSide = 100, sampleSide = 76, sampleLeft = 37, firstSampleTop = 34;
/** Emblems that are shown as examples to players without a club. */
constexpr int samples[][3] = {{12, 3, 13}, {10, 6, 21}};

}  // namespace

ClubsPanel::ClubsPanel() : ClubWindow(&MainClassS::removeClubsPanel), ourClub(ClubDatabase::ourClub()) {}

void ClubsPanel::initialize() {
    ClubWindow::initialize();
    addBoard();
    addTitle(Assets::clubs_TR, Assets::clubs_EN);
    for (const double left : pennantLefts)
        addPicture(*this, Assets::pennant, {left, pennantTop, pennantSize.width, pennantSize.height});
    if (ourClub)
        addOurClub();
    else
        addFounding();
    addRow(1, "SearchClub", Assets::searchicon, [] { screens().showClubSearchPanel(); });
    addRow(2, "ClubsSuggested", Assets::studyicon, [] { screens().makeClubsSuggestedPanelVisible(); });
    addRow(3, "League", Assets::medalicon, [] { screens().showClubLeaderboardMainPanel(); });
    addCloseButton();
}

Ref<ClubAmblem> ClubsPanel::addAmblem(Point place, double side, int index) {
    const auto amblem = add(make<ClubAmblem>(side, side));
    amblem->moveTo(place);
    amblem->addAmblemWithIndex(index);
    return amblem;
}

Ref<MButton> ClubsPanel::addFirstButton(const std::string& text, double textSize, std::function<void()> act) {
    const Rectangle place{rowLeft - rim.left, firstRowTop - rim.top, rowSize.width + rim.across(),
                          rowSize.height + rim.down()};
    const auto button = addButton<MButtonBlue>(place, text, textSize, std::move(act));
    button->setBackground(clubLook::stretched(Assets::BlueButtonE, rimMiddle, rimScale));
    button->setHighlightedBackground(clubLook::stretched(Assets::BlueButtonEPress, rimMiddle, rimScale));
    return button;
}

void ClubsPanel::addOurClub() {
    const bool isLong = engine::lengthInUnits(ourClub->name) > longClubName;
    const auto button = addFirstButton(ourClub->name, isLong ? usualText : foundingText,
                                       [club = ourClub] { screens().makeClubPanelVisible(club); });
    clubAmblem = button->add(make<ClubAmblem>(badgeSide, badgeSide, false, true));
    clubAmblem->moveTo({badgeOnButton.x + rim.left, badgeOnButton.y + rim.top});
    for (const double left : pennantLefts)
        onPennants.push_back(addAmblem({left + ourBadge.x, pennantTop + ourBadge.y}, ourBadgeSide, -1));
    refreshClubInfo(ourClub);
}

void ClubsPanel::addFounding() {
    const auto button = addFirstButton(Storage::getValue("CreateClub"), foundingText, [] {
        const double level = C::club_system_enabled_with_entrance_level;
        if (OurPlayer::us.level >= level) return screens().makeClubCreatePanelVisible();
        screens().uyariMesajiEkraninaYazVeOneGetir(
            Storage::fill("ClubCreateReq", {Tools::getThousandNumberedString(level)}));
    });
    addPicture(*button, Assets::addicon, {icon.x + rim.left, icon.y + rim.top, icon.width, icon.height})
        ->setTouchable(false);
    for (std::size_t pennant = 0; pennant < std::size(pennantLefts); ++pennant) {
        Point place{pennantLefts[pennant] + sampleLeft, pennantTop + firstSampleTop};
        for (const int index : samples[pennant]) {
            addAmblem(place, sampleSide, index);
            place.y += sampleSide;
        }
    }
}

void ClubsPanel::addRow(int row, const char* textKey, const engine::TextureRef& picture,
                        std::function<void()> act) {
    const auto button =
        addButton<MButtonBlue>({rowLeft, firstRowTop + row * rowStep, rowSize.width, rowSize.height},
                               Storage::getValue(textKey), usualText, std::move(act));
    addPicture(*button, picture, icon)->setTouchable(false);
}

void ClubsPanel::refreshClubInfo(const std::shared_ptr<ClubData>& club) {
    if (!clubAmblem || !club->isMyClub()) return;
    clubAmblem->addAmblemWithIndex(club->amblemIndex);
    clubAmblem->setNotificationCount(club->getNotificationCount());
    for (const auto& amblem : onPennants) amblem->addAmblemWithIndex(club->amblemIndex);
}
