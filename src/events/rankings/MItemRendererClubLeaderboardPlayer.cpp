/*
 * Draws one row of a ranking, in a layout that depends on the mode. The mode is fixed in the
 * constructor, and initialize() creates only the labels that this mode needs. commitData() must
 * therefore fill the same ones: the type of the record has to suit the mode, since the season's
 * label exists only in rows of champions and the gold only in gold mode. The helpers showPlayer()
 * and showPlace() serve both types of record.
 */
#include "events/rankings/MItemRendererClubLeaderboardPlayer.h"

#include "events/EventPanel.h"
#include "facades/C.h"
#include "model/ClubData.h"
#include "model/OurPlayer.h"
#include "texts/Storage.h"

namespace {

// Design units
constexpr double rowHeight = 90, usualWidth = 620, championsWidth = 770, middle = 45;
/** In rows of champions, the season is written to the right of the crown. The face and the texts after it are
 * moved to the right by this distance. */
constexpr double besideSeason = 200;
constexpr Rectangle topPlaceMark{14, 10, 70, 70};
constexpr double faceSide = 60, faceLeft = 104, nameLeft = 182, nameWidth = 225;
constexpr double valueLeft = 420, valueWidth = 170, captionMiddle = 28, valueMiddle = 58;
constexpr double seasonLeft = 90, seasonWidth = 200, seasonMiddle = 31, championMiddle = 61;
constexpr double ownLight = 0.165;

/** From this amount on, gold is shown in millions, such as "1,2M". */
constexpr double shortenedFrom = 1'000'000;

}  // namespace

MItemRendererClubLeaderboardPlayer::MItemRendererClubLeaderboardPlayer(Mode mode, bool useIndividualAvatar)
    : mode(mode), useIndividualAvatar(useIndividualAvatar) {
    resizeTo({areChampions(mode) ? championsWidth : usualWidth, rowHeight});
}

void MItemRendererClubLeaderboardPlayer::initialize() {
    MItemRendererBase::initialize();
    const Rectangle whole{0, 0, ownWidth(), rowHeight};
    addPicture(*this, Assets::secondBkgWide, whole);
    highlight = addPicture(*this, Assets::secondBkgWideHighlight, whole);
    highlight->setAlpha(ownLight);
    topPlace = addPicture(*this, Assets::iconcrown, topPlaceMark);
    placeLabel = FittedText(*this, {9, middle, 80}, {.sizes = {32, 20}});

    // In rows of champions, the face moves from 104 to 304 and the name from 182 to 382, which
    // leaves room for the season and the caption under it.
    const double left = areChampions(mode) ? besideSeason : 0;
    const FittedText::Look caption{.sizes = {17, 13}, .color = paleText};
    if (areChampions(mode)) {
        seasonLabel = FittedText(*this, {seasonLeft, seasonMiddle, seasonWidth}, {.sizes = {22, 16}});
        write(*this, {seasonLeft, championMiddle, seasonWidth}, {.sizes = {18, 14}, .color = paleText},
              Storage::getValue("Champion2"));
    }
    face = FramedAvatar(*this, {left + faceLeft, middle - faceSide / 2, faceSide, faceSide},
                        useIndividualAvatar ? FramedAvatar::Picture::own : FramedAvatar::Picture::lent);
    nameLabel = FittedText(*this, {left + nameLeft, middle, nameWidth},
                           {.sizes = {22, 16}, .align = TextAlign::left});
    if (mode == Mode::gold) {
        gold = GoldAmount(*this, {valueLeft, middle}, {.gap = 8, .width = 150});
        // Gold has no caption and no value label, so `valueLabel` stays unset in this mode and
        // commitData() must not write to it.
        return;
    }
    const bool areGames = mode == Mode::seasonGames || mode == Mode::championsByGames;
    // Rows that count games have the same caption everywhere. For points, the wording depends on a
    // setting in C.
    const char* key = areGames ? "GameAmount" : C::useScoreTextNotPointInLeagues ? "Score" : "Point";
    write(*this, {left + valueLeft, captionMiddle, valueWidth}, caption, Storage::getValue(key));
    valueLabel = FittedText(*this, {left + valueLeft, valueMiddle, valueWidth}, {.sizes = {24, 16}});
}

void MItemRendererClubLeaderboardPlayer::commitData() {
    if (const auto season = data<ClubSeasonEndData>()) {
        showPlayer(season->player);
        // Each champion is passed as place 0. As champions are never shown in gold mode, this
        // gives the crown instead of a number.
        showPlace(0, false);
        seasonLabel.show(Storage::fill("SeasonCham", {season->season_name}));
        const int value = mode == Mode::championsByGames ? season->gameAmount : season->point;
        return valueLabel.show(Tools::getThousandNumberedString(value));
    }
    const auto row = data<RankedPlayer>();
    if (!row) return;
    showPlayer(row->player);
    showPlace(row->leaderBoardId, row->leaderBoardIdShouldUsePlusLetter);
    if (mode == Mode::gold)
        gold.show(Tools::getShortedThousandNumberedString(row->player->point, shortenedFrom));
    else
        valueLabel.show(Tools::getThousandNumberedString(mode == Mode::seasonGames ? row->seasonGameAmount
                                                                                   : row->seasonPoint));
}

void MItemRendererClubLeaderboardPlayer::showPlayer(const std::shared_ptr<Player>& player) {
    // In the other modes, our own row looks like the rest. The light is set for each record, so it
    // can't remain from a player shown before.
    const bool showsWhoWeAre = mode == Mode::gold || mode == Mode::seasonPoints;
    highlight->setVisible(showsWhoWeAre && player && player->facebookID == OurPlayer::us.facebookID);
    face.show(player);
    nameLabel.show(player ? player->facebookName : "");
}

// `place` counts from zero. In gold mode, places 0 to 2 get a medal and place 3 is written as "4".
// In the other modes, only place 0 gets a mark, the crown, and place 1 is written as "2". With
// `andMore`, place 100 becomes "101+".
void MItemRendererClubLeaderboardPlayer::showPlace(int place, bool andMore) {
    const engine::TextureRef* medals[] = {&Assets::medal1, &Assets::medal2, &Assets::medal3};
    const engine::TextureRef* mark = nullptr;
    if (mode == Mode::gold && place >= 0 && place < int(std::size(medals))) mark = medals[place];
    if (mode != Mode::gold && place == 0) mark = &Assets::iconcrown;
    // `andMore` is true for our own row if we aren't in the ranking. This row shows no medal and no crown,
    // because we have none of the first places.
    if (andMore) mark = nullptr;
    // The mark and the number exclude each other: the label is emptied when a picture is shown,
    // and the picture is hidden when a number is written.
    topPlace->setVisible(mark != nullptr);
    if (mark) topPlace->setTexture(getTex(*mark));
    placeLabel.show(mark ? "" : std::to_string(place + 1) + (andMore ? "+" : ""));
}
