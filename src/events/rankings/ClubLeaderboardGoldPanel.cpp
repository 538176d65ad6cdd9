/*
 * Shows one ranking, whose mode decides where the data comes from and which request is sent.
 * refreshData() lets ranking() build numbered rows from what has been received and puts them into
 * the list. If the gold ranking stands on its own, the list is shorter and a second list below it
 * holds just our own row. The mode and this choice are fixed in the constructor, because
 * initialize() builds the layout from them.
 */
#include "events/rankings/ClubLeaderboardGoldPanel.h"

#include "facades/C.h"
#include "facades/LogicClass.h"
#include "model/ClubDatabase.h"
#include "model/OurPlayer.h"
#include "settings/PersistentData.h"
#include "texts/Storage.h"

namespace {

// Design units
constexpr Rectangle listPlace{320, 140, 640, 520}, shortListPlace{320, 133, 640, 410},
    ownRowPlace{320, 572, 640, 90};
constexpr double usualSpace = 20, shortSpace = 10;
constexpr Point titleMiddle{640, 48};
constexpr double titleHeight = 75, headingMiddle = 110;
constexpr Rectangle upperLine{315, 128, 650, 5}, lowerLine{315, 549, 650, 5};
constexpr double lineAlpha = 0.6;
/** The colour of the headings, which is a little darker than the text of the rows. */
constexpr Color heading = 0xD8DEEA;

}  // namespace

ClubLeaderboardGoldPanel::ClubLeaderboardGoldPanel(Mode mode)
    : mode(mode), isOnItsOwn(mode == Mode::gold && C::leaderboardPanelSeperateFromLeague) {}

void ClubLeaderboardGoldPanel::initialize() {
    const auto rowsOf = [this](bool isOwn) {
        return [mode = mode, isOwn] {
            return Ref<ListRow>(make<MItemRendererClubLeaderboardPlayer>(mode, isOwn));
        };
    };
    playersList =
        addList(isOnItsOwn ? shortListPlace : listPlace, isOnItsOwn ? shortSpace : usualSpace, rowsOf(false));
    if (isOnItsOwn) {
        addGoldOnlyLook();
        // Our row is a list with a single entry, so it is drawn by the same renderer as the
        // others. It needs neither input nor a scroll bar.
        playersListAlone = addList(ownRowPlace, 0, rowsOf(true));
        playersListAlone->setEnabled(false);
        playersListAlone->setBarVisible(false);
    } else {
        headerLabel = addHeader();
        // The header of the gold ranking is written once. In the other modes it shows the end of
        // the season, which refreshData() writes with each new filling.
        if (mode == Mode::gold) headerLabel.show(Storage::getValue("GoldMost"));
    }
    refreshData();
}

void ClubLeaderboardGoldPanel::addGoldOnlyLook() {
    addCentred(*this, inOurLanguage(Assets::Leaderboard_TR, Assets::Leaderboard_EN), titleMiddle,
               titleHeight);
    const FittedText::Look look{.sizes = {18, 14}, .color = heading, .align = TextAlign::left};
    write(*this, {339, headingMiddle, 160}, look, Storage::getValue("Ranking"));
    write(*this, {512, headingMiddle, 220}, look, Storage::getValue("Name"));
    write(*this, {750, headingMiddle, 160}, look, Storage::getValue("Gold"));
    for (const Rectangle& line : {upperLine, lowerLine})
        addPicture(*this, Assets::splitLineBlue, line)->setAlpha(lineAlpha);
}

std::optional<std::vector<ClubLeaderboardGoldPanel::Row>> ClubLeaderboardGoldPanel::ranking() const {
    std::vector<Row> rows;
    if (mode == Mode::gold) {
        // No value means that there is no answer yet, and the list stays as it is. An empty
        // ranking is an answer and clears the list.
        if (!LogicClass::leaderboardPlayers) return {};
        for (const auto& player : *LogicClass::leaderboardPlayers)
            rows.push_back(std::make_shared<RankedPlayer>(RankedPlayer{player}));
    } else {
        const auto& players = mode == Mode::seasonPoints ? ClubDatabase::leaderboardPlayersBySeasonPoint
                                                         : ClubDatabase::leaderboardPlayersBySeasonGameAmount;
        if (!players) return {};
        for (const RankedPlayer& player : *players) rows.push_back(std::make_shared<RankedPlayer>(player));
    }
    // The places are written into copies, not into the received data. They are given before rows
    // without a player are removed, so the others keep their rank: if the third of four is
    // missing, 0, 1 and 3 remain.
    for (std::size_t place = 0; place < rows.size(); ++place) rows[place]->leaderBoardId = int(place);
    // The rest of the class follows the player pointer of each row without a check and relies on
    // this step.
    std::erase_if(rows, [](const Row& row) { return !row->player; });
    return rows;
}

void ClubLeaderboardGoldPanel::refreshData() {
    const auto rows = ranking();
    if (!rows) return;
    // Only the gold ranking can stand on its own, so in the other modes the header label exists.
    if (mode != Mode::gold) headerLabel.show(seasonEnd());
    playersList->collection().removeAll();
    for (const Row& row : *rows) playersList->collection().append(row);
    if (isOnItsOwn) showOurRow(*rows);
}

// Called only for the gold ranking and after its data has arrived, so leaderboardPlayers can be
// read here.
void ClubLeaderboardGoldPanel::showOurRow(const std::vector<Row>& rows) {
    const auto us = std::ranges::find(rows, OurPlayer::us.facebookID,
                                      [](const Row& row) { return row->player->facebookID; });
    Row ours = us == rows.end() ? nullptr : *us;
    // We aren't in the ranking, so the row is made from our own data. With 100 received players it
    // gets the id 99, that of the last place, and the flag for the plus letter sets it apart. The
    // size is converted to int before the subtraction, so an empty list gives -1.
    if (!ours) {
        ours = std::make_shared<RankedPlayer>(RankedPlayer{OurPlayer::getInfoAsPlayer()});
        ours->player->makeCanShowProfileTrue();
        ours->leaderBoardId = int(LogicClass::leaderboardPlayers->size()) - 1;
        ours->leaderBoardIdShouldUsePlusLetter = true;
    }
    playersListAlone->collection().removeAll();
    playersListAlone->collection().append(ours);
}

void ClubLeaderboardGoldPanel::request() {
    if (mode == Mode::gold) Start::logicClass->requestLeaderboard();
    if (mode == Mode::seasonPoints) ClubDatabase::requestPlayerSeasonPointLeaderboard();
    if (mode == Mode::seasonGames) ClubDatabase::requestPlayerSeasonGameAmountLeaderboard();
}

// Goes through the rows while the list still exists, and leaves the rest to the base class.
void ClubLeaderboardGoldPanel::onDispose() {
    for (const Record& record : playersList->collection())
        record.as<RankedPlayer>()->player->lentPictures.dispose();
    RankingTab::onDispose();
}
