/*
 * Provides the parts that tabs with rankings share: the heading with its line, the text about the
 * end of the season, and a list with uniform spacing.
 */
#include "events/rankings/RankingTab.h"

#include "model/ClubDatabase.h"
#include "texts/Storage.h"
#include "ui/MStaticPlumo.h"

namespace {
// Design units
constexpr double rowGap = 10, belowRows = 20, barWidth = 6;
}  // namespace

FittedText RankingTab::addHeader() {
    addPicture(*this, Assets::splitLineBlue, {240, 134, 800, 5});
    return FittedText(*this, {75, 106, 1130}, {.sizes = {25, 18}});
}

// The date is read on each call, so a tab must call this again when it refreshes its heading.
std::string RankingTab::seasonEnd() {
    return Storage::fill("SeasonEnd", {ClubDatabase::currentSeasonEndDate});
}

// The caller's factory decides what the rows look like. Rows narrower than the list are centred in
// it.
Ref<List> RankingTab::addList(const Rectangle& place, double spaceAbove, List::RowFactory makeRow) {
    const auto list = placed(add(MStaticPlumo::getListWithoutFactory()), place);
    list->setBarThickness(barWidth);
    list->setLayout(VerticalLayout{
        .gap = rowGap, .paddings = {.top = spaceAbove, .bottom = belowRows}, .across = Align::middle});
    list->setRowFactory(std::move(makeRow));
    return list;
}
