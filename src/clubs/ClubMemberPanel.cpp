#include "clubs/ClubMemberPanel.h"

#include "clubs/CaptionedValue.h"
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "model/ClubDatabase.h"
#include "model/OurPlayer.h"
#include "texts/Storage.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/players/FramedAvatar.h"

namespace {

// Design units of the layout
constexpr Rectangle board{340, 110, 600, 500};
constexpr Rectangle facePlace{580, 52, 120, 120};
constexpr FittedText::Place namePlace{360, 212, 560}, pointsPlace{360, 252, 560};
constexpr double textSize = 25, lineLeft = 410, lineTop = 290, lineWidth = 460;
constexpr double firstButton = 330, buttonStep = 75, buttonText = 24;
constexpr Size buttonSize{290, 55};
/** If the league points aren't shown, everything below them moves up by this distance. */
constexpr double withoutPoints = -40;

}  // namespace

ClubMemberPanel::ClubMemberPanel(std::shared_ptr<Player> player, bool isOurClub, bool amILeaderOfClub)
    : ClubWindow(&MainClassS::removeClubMemberPanel,
                 {.board = board, .dimming = 0.8, .ground = Ground::small}),
      player(std::move(player)),
      isOurClub(isOurClub),
      amILeaderOfClub(amILeaderOfClub) {}

void ClubMemberPanel::initialize() {
    ClubWindow::initialize();
    addBoard();
    FramedAvatar(*this, facePlace, FramedAvatar::Picture::own).show(player);
    FittedText(*this, namePlace, {.sizes = {textSize, 18}, .hasShadow = false}).show(player->facebookName);
    if (isOurClub) {
        const auto club = ClubDatabase::ourClub();
        const auto* member = club ? club->findMember(player->facebookID) : nullptr;
        CaptionedValue(*this, pointsPlace, textSize, TextAlign::center)
            .show(Storage::getValue(C::useScoreTextNotPointInLeagues ? "LeagueScorePlayer"
                                                                     : "LeaguePointPlayer"),
                  std::to_string(member ? member->seasonPoint : 0));
    }
    const double shift = isOurClub ? 0 : withoutPoints;
    addBlueLine(lineLeft, lineTop + shift, lineWidth);
    if (player->facebookID != OurPlayer::us.facebookID) addActions(firstButton + shift);
    addCloseButton();
}

void ClubMemberPanel::addActions(double top) {
    const double left = board.x + (board.width - buttonSize.width) / 2;
    const auto next = [&] {
        const Rectangle place{left, top, buttonSize.width, buttonSize.height};
        top += buttonStep;
        return place;
    };
    if (isOurClub)
        addButton<MButtonBlue>(next(), Storage::getValue("Chat"), buttonText,
                               [player = player] { Start::logicClass->openPrivateChatWith(player); });
    addButton<MButtonBlue>(next(), Storage::getValue("ReportP"), buttonText,
                           [player = player] { screens().sikayetEkraniAc(player); });
    if (isOurClub && amILeaderOfClub)
        addButton<MButtonRed>(next(), Storage::getValue("ClubDiscard"), buttonText, [player = player] {
            screens().showDoYouWantToDiscardClubMemberPanel(player);
            screens().removeClubMemberPanel();
        });
}
