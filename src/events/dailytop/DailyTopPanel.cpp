#include "events/dailytop/DailyTopPanel.h"

#include "events/dailytop/DailyTop.h"
#include "events/dailytop/MItemRendererDailyTopPlayer.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "model/OurPlayer.h"
#include "texts/Storage.h"
#include "ui/MStaticPlumo.h"

namespace {

// Design units
constexpr double dimming = 0.96;
constexpr Rectangle groundPlace{90, 70, 1100, 640}, ribbonPlace{394, 40, 492, 82};
constexpr Rectangle listPlace{215, 120, 850, 450};
constexpr double rowGap = 10;
constexpr Point closePlace{1136, 54};
constexpr Rectangle prizePlace{694, 624, 72, 55};
constexpr double prizeMiddle = 657, prizeTextLeft = 778, prizeTextWidth = 370;
constexpr double chestTextSize = 16, smallestChestText = 13;
constexpr std::size_t prizeLines = 2;
constexpr double shortenedFrom = 10'000'000;
constexpr Color goldText = 0xFFDF01;

}  // namespace

DailyTopPanel::DailyTopPanel() : EventPanel(dimming) {}

void DailyTopPanel::initialize() {
    EventPanel::initialize();
    addPicture(*this, Assets::EndingBkg, groundPlace);
    addPicture(*this, Assets::ribbonGold, ribbonPlace);
    write(*this, {ribbonPlace.x + 70, 77, ribbonPlace.width - 140}, {.sizes = {25, 18}},
          Storage::getValue("EventLeaderboard"));
    playersList = add(MStaticPlumo::getListWithoutFactory());
    placeRows(playersList, listPlace);
    playersList->setLayout(VerticalLayout{.gap = rowGap, .paddings = {.top = rowGap, .bottom = rowGap}});
    playersList->setRowFactory([] { return Ref<ListRow>(make<MItemRendererDailyTopPlayer>()); });
    addExplanation();
    refreshPlayersDataViewed();
    refreshCompletedGameAmount();
    refreshDailyTopPanelRewardedPlayers();
    DailyTop::request();
    addCloseButton(closePlace, [] { LogicClass::mainClass->removeDailyTopPanel(); });
}

void DailyTopPanel::addExplanation() {
    addPicture(*this, Assets::splitLineBlue, {215, 576, 850, 5})->setAlpha(0.6);
    addPicture(*this, Assets::question3, {222, 588, 40, 40});
    write(*this, {274, 609, 790}, {.sizes = {18}, .color = paleText, .align = TextAlign::left},
          Storage::getValue("EventExp1"));
    addPicture(*this, Assets::star7, {222, 636, 40, 40});
    gamesLabel = FittedText(*this, {274, prizeMiddle, 410}, {.sizes = {22, 16}, .align = TextAlign::left});

    goldPile = addPicture(*this, Assets::goldpileA, prizePlace);
    chest = addPicture(*this, Assets::chest1, prizePlace);
    goldLabel = FittedText(*this, {prizeTextLeft, prizeMiddle, prizeTextWidth},
                           {.sizes = {18, 14}, .color = goldText, .align = TextAlign::left});
    chestLabel = add(MStaticPlumo::getUbuntuLabel(chestTextSize, goldText, TextAlign::left, 1, true));
    chestLabel->setWidth(prizeTextWidth);
}

void DailyTopPanel::refreshPlayersDataViewed() {
    const auto ranking = DailyTop::ranking();
    if (ranking.empty()) return;
    playersList->collection().removeAll();
    for (const auto& row : ranking) playersList->collection().append(row);
}

void DailyTopPanel::refreshDailyTopPanelRewardedPlayers() {
    const auto prize = DailyTop::ourPrize();
    const bool isInChest = prize && prize->dailyTopBoxedReward;
    goldPile->setVisible(prize && !isInChest);
    chest->setVisible(isInChest);
    goldLabel.show("");
    MStaticPlumo::setTextToLabel(chestLabel, "");
    if (!prize) return;

    const std::string gold =
        Tools::getShortedThousandNumberedString(prize->dailyTopGoldReward, shortenedFrom);
    if (!isInChest)
        return goldLabel.show(Storage::getValue("EventGoldRewardP1") + gold +
                              Storage::getValue("EventGoldRewardP2"));
    MStaticPlumo::setTextToLabel(
        chestLabel, Storage::getValue("EventChestRewardP1") + gold + Storage::getValue("EventChestRewardP2") +
                        std::to_string(prize->dailyTopExpReward) + Storage::getValue("EventChestRewardP3"));
    double size = chestTextSize;
    chestLabel->setTextSize(size);
    while (chestLabel->lines().size() > prizeLines && size > smallestChestText)
        chestLabel->setTextSize(--size);
    chestLabel->moveTo({prizeTextLeft, std::round(prizeMiddle - chestLabel->height() / 2)});
}

void DailyTopPanel::refreshCompletedGameAmount() {
    gamesLabel.show(Storage::getValue("EventC") + " " + std::to_string(OurPlayer::dailyPlayAmount));
}
