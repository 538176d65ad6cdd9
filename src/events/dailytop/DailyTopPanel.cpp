#include "events/dailytop/DailyTopPanel.h"

#include "events/dailytop/DailyTop.h"
#include "events/dailytop/MItemRendererDailyTopPlayer.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "model/OurPlayer.h"
#include "texts/Storage.h"
#include "ui/MStaticPlumo.h"

namespace {

// Places and sizes are in design units. `dimming` is the opacity of the dark layer behind the panel.
constexpr double dimming = 0.96;
constexpr Rectangle groundPlace{90, 70, 1100, 640}, ribbonPlace{394, 40, 492, 82};
constexpr FittedText::Place titlePlace{464, 77, 352};
constexpr Point closePlace{1136, 54};
constexpr Rectangle rowsPlace{215, 120, 850, 450}, linePlace{215, 576, 850, 5};
constexpr double rowGap = 10, lineAlpha = 0.6;

// Places below the rows, for an explanation of the competition, the number of our games, and our prize
constexpr Rectangle questionPlace{222, 588, 40, 40}, starPlace{222, 636, 40, 40},
    prizePlace{694, 624, 72, 55};
constexpr FittedText::Place explanationPlace{274, 609, 790}, gamesPlace{274, 657, 410},
    prizeTextPlace{778, 657, 370};
constexpr double chestTextSize = 16, smallestChestText = 13;
constexpr std::size_t chestTextLines = 2;
constexpr Color goldText = 0xFFDF01;

std::string tellGold(const DailyTopPlayer& prize) {
    return Storage::fill("EventGoldReward", {DailyTop::getGoldText(prize.dailyTopGoldReward)});
}

std::string tellChest(const DailyTopPlayer& prize) {
    return Storage::fill("EventChestReward", {DailyTop::getGoldText(prize.dailyTopGoldReward),
                                              std::to_string(prize.dailyTopExpReward)});
}

}  // namespace

DailyTopPanel::DailyTopPanel() : EventPanel(dimming) {}

void DailyTopPanel::initialize() {
    EventPanel::initialize();
    addPicture(*this, Assets::EndingBkg, groundPlace);
    addPicture(*this, Assets::ribbonGold, ribbonPlace);
    write(*this, titlePlace, {.sizes = {25, 18}}, Storage::getValue("EventLeaderboard"));
    playersList = add(MStaticPlumo::getListWithoutFactory());
    placeRows(playersList, rowsPlace);
    playersList->setLayout(VerticalLayout{.gap = rowGap, .paddings = {.top = rowGap, .bottom = rowGap}});
    playersList->setRowFactory([] { return Ref<ListRow>(make<MItemRendererDailyTopPlayer>()); });
    addPicture(*this, Assets::splitLineBlue, linePlace)->setAlpha(lineAlpha);
    addExplanation();
    addPrize();
    refreshPlayersDataViewed();
    refreshCompletedGameAmount();
    refreshDailyTopPanelRewardedPlayers();
    DailyTop::request();
    addCloseButton(closePlace, [] { screens().removeDailyTopPanel(); });
}

void DailyTopPanel::addExplanation() {
    addPicture(*this, Assets::question3, questionPlace);
    write(*this, explanationPlace, {.sizes = {18}, .color = paleText, .align = TextAlign::left},
          Storage::getValue("EventExp1"));
    addPicture(*this, Assets::star7, starPlace);
    gamesLabel = FittedText(*this, gamesPlace, {.sizes = {22, 16}, .align = TextAlign::left});
}

void DailyTopPanel::addPrize() {
    goldPile = addPicture(*this, Assets::goldpileA, prizePlace);
    chest = addPicture(*this, Assets::chest1, prizePlace);
    goldLabel =
        FittedText(*this, prizeTextPlace, {.sizes = {18, 14}, .color = goldText, .align = TextAlign::left});
    chestLabel = add(MStaticPlumo::getUbuntuLabel(
        {.size = chestTextSize, .color = goldText, .leading = 1, .wordWrap = true}));
    chestLabel->setWidth(prizeTextPlace.width);
}

void DailyTopPanel::refreshPlayersDataViewed() {
    const auto ranking = DailyTop::ranking();
    if (ranking.empty()) return;
    playersList->collection().removeAll();
    for (const auto& row : ranking) playersList->collection().append(row);
}

void DailyTopPanel::refreshCompletedGameAmount() {
    gamesLabel.show(Storage::getValue("EventC") + " " + std::to_string(OurPlayer::dailyPlayAmount));
}

void DailyTopPanel::refreshDailyTopPanelRewardedPlayers() {
    const auto prize = DailyTop::ourPrize();
    const bool isInChest = prize && prize->dailyTopBoxedReward, isGold = prize && !isInChest;
    goldPile->setVisible(isGold);
    goldLabel.show(isGold ? tellGold(*prize) : "");
    chest->setVisible(isInChest);
    showChestText(isInChest ? tellChest(*prize) : "");
}

void DailyTopPanel::showChestText(const std::string& text) {
    MStaticPlumo::setTextToLabel(chestLabel, text);
    double size = chestTextSize;
    chestLabel->setTextSize(size);
    while (chestLabel->lines().size() > chestTextLines && size > smallestChestText)
        chestLabel->setTextSize(--size);
    chestLabel->moveTo({prizeTextPlace.left, std::round(prizeTextPlace.middle - chestLabel->height() / 2)});
}
