#include "clubs/ClubOptionsPanel.h"

#include "facades/LogicClass.h"
#include "model/ClubDatabase.h"
#include "texts/Storage.h"
#include "ui/buttons/ButtonNotificationRound.h"
#include "ui/buttons/MButtonVariants.h"

namespace {

// Design units of the layout
constexpr Rectangle board{340, 100, 600, 520};
constexpr FittedText::Place headerPlace{380, 153, 520};
constexpr double lineLeft = 410, lineTop = 188, lineWidth = 460;
constexpr double optionLeft = 430, firstOption = 216, optionStep = 92;
constexpr Size optionSize{420, 72};
constexpr double optionText = 25, textBesideSign = 25;
constexpr Rectangle signPlace{26, 12, 42, 42};
constexpr Point counterPlace{396, -10};

}  // namespace

ClubOptionsPanel::ClubOptionsPanel()
    : ClubWindow(&MainClassS::removeClubOptionsPanel,
                 {.board = board, .dimming = 0.8, .ground = Ground::small}) {}

template <class Button>
Ref<MButton> ClubOptionsPanel::addOption(const char* textKey, const engine::TextureRef& sign,
                                         std::function<void()> act) {
    const Rectangle place{optionLeft, firstOption + optionStep * options++, optionSize.width,
                          optionSize.height};
    const auto button = make<Button>(place.width, place.height);
    button->setLabelHorizontalCenter(textBesideSign);
    button->on(Event::triggered, this, std::move(act));
    add(clubLook::place(button, place, Storage::getValue(textKey), optionText));
    addPicture(*button, sign, signPlace)->setTouchable(false);
    return button;
}

void ClubOptionsPanel::initialize() {
    ClubWindow::initialize();
    addBoard();
    FittedText(*this, headerPlace, {.sizes = {28, 22}, .hasShadow = false})
        .show(Storage::getValue("Options2"));
    addBlueLine(lineLeft, lineTop, lineWidth);

    addOption<MButtonRed>("ClubLeave", Assets::iconleave,
                          [] { screens().makeDoYouWantToLeaveClubPanelVisible(); });
    if (ClubDatabase::amILeaderInMyClan()) {
        addOption<MButtonBlue>("ClubEdit", Assets::iconedit, [] { screens().showClubEditPanel(); });
        const auto applications = addOption<MButtonBlue>("ClubApplications", Assets::iconapplicants,
                                                         [] { screens().showClubApplicationsPanel(); });
        applicationsCounter = applications->add(make<ButtonNotificationRound>());
        applicationsCounter->moveTo(counterPlace);
    }
    if (Start::is101)
        addOption<MButtonBlue>("LeaguePointAdd", Assets::iconrise, [] { screens().showClubAddPointPanel(); });
    addCloseButton();
    refreshNotificationCount();
}

void ClubOptionsPanel::refreshNotificationCount() {
    const auto club = ClubDatabase::ourClub();
    if (applicationsCounter && club)
        applicationsCounter->setNotificationCount(club->getUnseenApplicationsCount());
}
