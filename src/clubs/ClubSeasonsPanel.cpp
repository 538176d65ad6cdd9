#include "clubs/ClubSeasonsPanel.h"

#include <array>

#include "facades/C.h"
#include "model/ClubDatabase.h"
#include "texts/Storage.h"

namespace {

// Design units of the layout
constexpr FittedText::Place titlePlace{200, 166, 880};
constexpr Rectangle titleLine{470, 198, 340, 5};
constexpr Rectangle head{240, 230, 800, 42}, listPlace{150, 272, 980, 365};
constexpr double headAlpha = 0.5, rowAlpha = 0.25, rowGap = 5;
constexpr double columnWidth = 200, textSize = 25;
/** Design units, from the row's corner. */
constexpr Rectangle cupPlace{230, 3, 36, 36};

using Columns = std::array<FittedText, 4>;

Columns addColumns(Container& parent, Point corner, Color color) {
    Columns columns;
    double left = corner.x;
    for (FittedText& column : columns) {
        column = FittedText(parent, {left, corner.y + head.height / 2, columnWidth},
                            {.sizes = {textSize, 18}, .color = color, .hasShadow = false});
        left += columnWidth;
    }
    return columns;
}

class MItemRendererClubSeason : public ListRow {
public:
    MItemRendererClubSeason() { resizeTo(head.size()); }

protected:
    void initialize() override {
        ListRow::initialize();
        addPicture(*this, Assets::clubchatbaloonbg, {0, 0, head.width, head.height})->setAlpha(rowAlpha);
        for (const auto* cup : {&Assets::cup3, &Assets::cup2, &Assets::cup1})
            cups.push_back(addPicture(*this, *cup, cupPlace));
        columns = addColumns(*this, {0, 0}, engine::white);
    }
    void commitData() override {
        const auto season = data<ClubSeasonEndData>();
        if (!season) return;
        std::string name = season->season_name;
        if (const auto blank = name.find(' '); blank != name.npos) name.replace(blank, 1, " / ");
        columns[0].show(name);
        columns[1].show(Tools::getThousandNumberedString(season->rank));
        columns[2].show(Tools::getThousandNumberedString(season->gameAmount));
        columns[3].show(Tools::getThousandNumberedString(season->point));
        for (std::size_t rank = 0; rank < cups.size(); ++rank)
            cups[rank]->setVisible(season->rank == int(rank) + 1);
    }

private:
    Columns columns;
    /** The cups for the first, the second and the third place. At most one of them is visible. */
    std::vector<Ref<Image>> cups;
};

}  // namespace

ClubSeasonsPanel::ClubSeasonsPanel(std::shared_ptr<ClubData> club)
    : ClubWindow(&MainClassS::removeClubSeasonsPanel, {.dimming = 0.75}),
      currentClubData(std::move(club)),
      wasOurClub(currentClubData->isMyClub()) {}

void ClubSeasonsPanel::initialize() {
    ClubWindow::initialize();
    addBoard();
    addNamePlate(*currentClubData);
    title = FittedText(*this, titlePlace, {.sizes = {textSize, 18}, .hasShadow = false});
    title.show(Storage::getValue("SeasonResults"));
    addPicture(*this, Assets::seperator, titleLine);

    addPicture(*this, Assets::clubchatbaloonbg, head)->setAlpha(headAlpha);
    Columns captions = addColumns(*this, head.corner(), clubLook::soft);
    const char* keys[] = {"Season", "Rank", "Games", C::useScoreTextNotPointInLeagues ? "Score" : "Point"};
    for (std::size_t column = 0; column < captions.size(); ++column)
        captions[column].show(Storage::getValue(keys[column]));

    list = add(clubLook::list(listPlace, {rowGap, rowGap, rowGap},
                              [] { return Ref<ListRow>(make<MItemRendererClubSeason>()); }));
    addCloseButton();

    ClubDatabase::requestSeasonInformation(*currentClubData);
    refreshData(currentClubData);
}

void ClubSeasonsPanel::refreshData(const std::shared_ptr<ClubData>& club) {
    if (club->clubID != currentClubData->clubID || !club->seasons_data) return;
    list->collection().removeAll();
    for (const ClubSeasonEndData& season : *club->seasons_data)
        list->collection().append(std::make_shared<ClubSeasonEndData>(season));
    if (club->seasons_data->empty()) title.show(Storage::getValue("SeasonResultsEmpty"));
}
