#include "clubs/MItemRendererClub.h"

#include "clubs/ClubWindow.h"
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "texts/Storage.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/players/ClubAmblem.h"

namespace {

using Mode = ClubLister::Mode;

// Places and sizes are in design units, from the row's corner. `groundAlpha` is the opacity of the row's
// background.
constexpr double rowHeight = 95, usualWidth = 805, championsWidth = 1060, groundAlpha = 0.8;
constexpr double badgeSide = 70, badgeTop = 12, plainBadgeLeft = 40, rankedBadgeLeft = 80,
                 nameAfterBadge = 15;
constexpr double nameWidth = 240, textMiddle = 43, rankWidth = 75;
constexpr double valueLeft = 420, valueWidth = 150, captionMiddle = 26, valueMiddle = 58;
constexpr double viewAfterValue = 160;
constexpr Size viewSize{150, 50};
constexpr double viewTop = 22, viewText = 22;

/** In rows of champions, the season is on the left. Everything else is moved right by this distance. */
constexpr double besideSeason = 255;
constexpr Rectangle crown{55, 12, 70, 70};
constexpr double seasonLeft = 130, seasonWidth = 190, seasonMiddle = 27, championMiddle = 58;

const FittedText::Look nameLook{.sizes = {20, 17}, .align = TextAlign::left, .hasShadow = false};
const FittedText::Look captionLook{.sizes = {17, 14}, .color = clubLook::soft, .hasShadow = false};
const FittedText::Look valueLook{.sizes = {22, 17}, .hasShadow = false};

const char* captionKey(Mode mode) {
    if (mode == Mode::plain) return "ClubMemCountShort";
    return C::useScoreTextNotPointInLeagues ? "Score" : "Point";
}

}  // namespace

MItemRendererClub::MItemRendererClub(Mode mode) : mode(mode) {
    resizeTo({mode == Mode::championsRendering ? championsWidth : usualWidth, rowHeight});
}

void MItemRendererClub::initialize() {
    ListRow::initialize();
    addPicture(*this, Assets::clubrow, {0, 0, ownWidth(), rowHeight})->setAlpha(groundAlpha);
    if (mode == Mode::championsRendering) addSeason();
    const double left = mode == Mode::championsRendering ? besideSeason : 0;
    if (mode == Mode::leaderboardRendering)
        rankLabel = FittedText(*this, {left, textMiddle, rankWidth}, {.sizes = {20, 15}, .hasShadow = false});

    const double badgeLeft = left + (mode == Mode::plain ? plainBadgeLeft : rankedBadgeLeft);
    clubAmblem = add(make<ClubAmblem>(badgeSide, badgeSide));
    clubAmblem->moveTo({badgeLeft, badgeTop});
    nameLabel = FittedText(*this, {badgeLeft + badgeSide + nameAfterBadge, textMiddle, nameWidth}, nameLook);

    FittedText(*this, {left + valueLeft, captionMiddle, valueWidth}, captionLook)
        .show(Storage::getValue(captionKey(mode)));
    memberCountBottomLabel = FittedText(*this, {left + valueLeft, valueMiddle, valueWidth}, valueLook);

    const Rectangle view{left + valueLeft + viewAfterValue, viewTop, viewSize.width, viewSize.height};
    const auto button = make<MButtonBlue>(view.width, view.height);
    add(clubLook::place(button, view, Storage::getValue("View"), viewText));
    button->on(Event::triggered, this, [this] {
        if (const auto club = shownClub()) screens().makeClubPanelVisible(club, true);
    });
}

void MItemRendererClub::addSeason() {
    addPicture(*this, Assets::iconcrown, crown);
    seasonLabel = FittedText(*this, {seasonLeft, seasonMiddle, seasonWidth}, valueLook);
    FittedText(*this, {seasonLeft, championMiddle, seasonWidth}, captionLook)
        .show(Storage::getValue("Champion2"));
}

std::shared_ptr<ClubData> MItemRendererClub::shownClub() const {
    const auto season = data<ClubSeasonEndData>();
    return season ? season->club : data<ClubData>();
}

void MItemRendererClub::commitData() {
    const auto club = shownClub();
    if (!club) return;
    clubAmblem->addAmblemWithIndex(club->amblemIndex == -1 ? club->amblemIndex_seen_in_lists
                                                           : club->amblemIndex);
    nameLabel.show(club->name);
    if (const auto season = data<ClubSeasonEndData>()) return showSeason(*season);
    if (mode == Mode::plain)
        return memberCountBottomLabel.show(std::to_string(club->membersSizeAsInfo) + " / " +
                                           std::to_string(club->player_capacity));
    rankLabel.show(std::to_string(club->season_rank + 1));
    memberCountBottomLabel.show(Tools::getThousandNumberedString(club->season_point_seen_in_lists));
}

void MItemRendererClub::showSeason(const ClubSeasonEndData& season) {
    seasonLabel.show(Storage::fill("SeasonCham", {season.season_name}));
    memberCountBottomLabel.show(Tools::getThousandNumberedString(season.point));
}
