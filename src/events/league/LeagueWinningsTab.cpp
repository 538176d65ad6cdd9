#include "events/league/LeagueWinningsTab.h"

#include "events/league/League.h"
#include "events/league/MItemRendererWinningPlayer.h"
#include "facades/C.h"
#include "texts/Storage.h"
#include "ui/MStaticPlumo.h"
#include "ui/notices/LoadingIcon.h"

namespace {

// Design units
constexpr Rectangle questionPlace{268, 139, 40, 40};
constexpr FittedText::Place explanationPlace{320, 146, 640}, titlePlace{320, 236, 640};
constexpr Rectangle headPlace{320, 268, 640, 45}, rowsPlace{320, 313, 640, 315};
constexpr FittedText::Place opponentCaption{404, 291, 300}, winningsCaption{730, 291, 220};
constexpr double rowGap = 4, aboveRows = 3, belowRows = 20;
constexpr Point loadingPlace{610, 360};
constexpr double loadingSide = 60;

}  // namespace

void LeagueWinningsTab::initialize() {
    addPicture(*this, Assets::question3, questionPlace);
    writeParagraph(
        *this, explanationPlace, {.size = 18, .step = 27, .color = paleText},
        Storage::getValue(C::can_replays_earn_in_leagues ? "WinningsExpReplaysEarn" : "WinningsExp"));

    write(*this, titlePlace, {.sizes = {22}, .align = TextAlign::left}, Storage::getValue("LastGames"));
    addPicture(*this, Assets::grayArea14, headPlace);
    const FittedText::Look caption{.sizes = {18}, .color = paleText, .align = TextAlign::left};
    write(*this, opponentCaption, caption, Storage::getValue("PlayedWith"));
    write(*this, winningsCaption, caption, Storage::getValue("Winnings"));

    loadingicon = add(make<LoadingIcon>(loadingSide));
    loadingicon->moveTo(loadingPlace);
    games = add(MStaticPlumo::getListWithoutFactory());
    placeRows(games, rowsPlace);
    games->setLayout(VerticalLayout{.gap = rowGap, .paddings = {.top = aboveRows, .bottom = belowRows}});
    games->setRowFactory([] { return Ref<ListRow>(make<MItemRendererWinningPlayer>()); });

    League::requestWinnings();
    refreshData();
}

void LeagueWinningsTab::refreshData() {
    loadingicon->setVisible(!League::winnings);
    games->collection().removeAll();
    if (!League::winnings) return;
    for (const auto& game : *League::winnings) games->collection().append(game);
}
