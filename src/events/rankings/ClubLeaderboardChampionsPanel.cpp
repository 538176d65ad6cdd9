/*
 * Builds three pages at the start and switches between them by visibility. A change of page sets
 * the header, the dot and the visible list, then calls refreshData(), which fills only the visible
 * page from ClubDatabase. Data that arrives for a hidden page is therefore taken over when that
 * page is opened.
 */
#include "events/rankings/ClubLeaderboardChampionsPanel.h"

#include "clubs/ClubLister.h"
#include "engine/tree/TapShield.h"
#include "events/rankings/MItemRendererClubLeaderboardPlayer.h"
#include "model/ClubDatabase.h"
#include "texts/Storage.h"
#include "ui/buttons/MButtonVariants.h"

namespace {

// Design units
constexpr Rectangle headPlace{240, 86, 800, 62}, linePlace{240, 154, 800, 5};
constexpr Size buttonSize{90, 50};
constexpr double buttonTop = 92, backLeft = 250, onLeft = 940;
constexpr Rectangle dots{607, 126, 66, 18};
// Three dots of 18 units at steps of 24 fill the strip of 2 * 24 + 18 = 66 units.
constexpr double dotSide = 18, dotStep = 24;
constexpr Point clubsPlace{110, 160};
constexpr Rectangle playersPlace{110, 160, 1060, 490};

}  // namespace

void ClubLeaderboardChampionsPanel::initialize() {
    addPicture(*this, Assets::ConsBkg8, headPlace);
    headerLabel = FittedText(*this, {350, 109, 580}, {.sizes = {25, 18}});
    addPicture(*this, Assets::ellipses, dots);
    // Lies over the first dot until makePanelVisible() moves it to the dot of the page.
    filledDot = addPicture(*this, Assets::ellipsis_fill, {dots.x, dots.y, dotSide, dotSide});
    addPicture(*this, Assets::splitLineBlue, linePlace);
    addPageButton("<", backLeft, -1);
    addPageButton(">", onLeft, 1);

    clubs = add(make<ClubLister>(ClubLister::Mode::championsRendering));
    clubs->moveTo(clubsPlace);
    using Row = MItemRendererClubLeaderboardPlayer;
    // Gives each list its own maker of rows. The mode is captured by value, because the maker is
    // used after this function has returned.
    const auto rowsOf = [](Row::Mode mode) { return [mode] { return Ref<ListRow>(make<Row>(mode)); }; };
    players = {addList(playersPlace, 20, rowsOf(Row::Mode::championsByPoints)),
               addList(playersPlace, 20, rowsOf(Row::Mode::championsByGames))};
    // Has to come last, because it uses the header, the dot and all the lists.
    makePanelVisible(0);
}

void ClubLeaderboardChampionsPanel::addPageButton(const char* sign, double left, int step) {
    const auto button = make<MButtonBlue>(buttonSize.width, buttonSize.height);
    button->setText(sign);
    engine::countEveryTap(*button);
    add(button)->moveTo({left, buttonTop});
    // The page count is added because the remainder of a negative number is negative in C++. Going
    // back from page 0 gives (0 - 1 + 3) % 3 = 2, the last page.
    button->on(Event::triggered, this,
               [this, step] { makePanelVisible((visiblePanelNumber + step + pageCount) % pageCount); });
}

void ClubLeaderboardChampionsPanel::makePanelVisible(int page) {
    visiblePanelNumber = page;
    const char* headers[pageCount] = {"LeagueClubC", "LeaguePlayerC", "GameAmountC"};
    headerLabel.show(Storage::getValue(headers[page]));
    filledDot->setX(dots.x + page * dotStep);
    clubs->setVisible(page == 0);
    players[0]->setVisible(page == 1);
    players[1]->setVisible(page == 2);
    refreshData();
}

void ClubLeaderboardChampionsPanel::refreshData() {
    const auto page = static_cast<std::size_t>(visiblePanelNumber);
    const Received<ClubSeasonEndData>* received[pageCount] = {
        &ClubDatabase::leaderboardChampionsClubs, &ClubDatabase::leaderboardChampionsPlayersByPoint,
        &ClubDatabase::leaderboardChampionsPlayersByGameAmount};
    const auto& champions = *received[page];
    // Leaves the page as it is while there is no answer, or if it already shows this one.
    if (!champions || champions == lastUsed[page]) return;
    lastUsed[page] = champions;
    if (page == 0) return clubs->refreshData(*champions);
    // Page 0 has returned above, so pages 1 and 2 map to lists 0 and 1.
    Collection& rows = players[page - 1]->collection();
    rows.removeAll();
    // The rows get copies of their own and don't share the records of the database.
    for (const ClubSeasonEndData& season : *champions)
        rows.append(std::make_shared<ClubSeasonEndData>(season));
}

void ClubLeaderboardChampionsPanel::request() { ClubDatabase::requestLeaderboardChampions(); }
