#include "events/dailytop/MItemRendererDailyTopPlayer.h"

#include "events/EventPanel.h"
#include "events/dailytop/DailyTop.h"
#include "texts/Storage.h"

namespace {

// Design units
constexpr double middle = MItemRendererDailyTopPlayer::size.height / 2;
constexpr FittedText::Place numberPlace{10, middle, 70}, namePlace{168, middle, 136},
    gamesPlace{310, middle, 240}, rewardPlace{520, middle, 94}, chestNamePlace{694, middle, 146};
constexpr Rectangle facePlace{94, 11, 58, 58}, chestPlace{622, 14, 60, 52};
constexpr Point goldPlace{636, middle};

}  // namespace

MItemRendererDailyTopPlayer::MItemRendererDailyTopPlayer() { resizeTo(size); }

void MItemRendererDailyTopPlayer::initialize() {
    MItemRendererBase::initialize();
    addPicture(*this, Assets::secondBkgWide, {0, 0, size.width, size.height});
    placeLabel = FittedText(*this, numberPlace, {.sizes = {32, 22}});
    face = FramedAvatar(*this, facePlace, FramedAvatar::Picture::lent);
    nameLabel = FittedText(*this, namePlace, {.sizes = {22, 14}, .align = TextAlign::left});
    gamesLabel =
        FittedText(*this, gamesPlace, {.sizes = {18, 14}, .color = paleText, .align = TextAlign::left});
    rewardLabel = write(*this, rewardPlace, {.sizes = {18, 14}, .color = paleText, .align = TextAlign::right},
                        Storage::getValue("Reward") + ":");
    chest = addPicture(*this, Assets::chest1, chestPlace);
    chestLabel = write(*this, chestNamePlace, {.sizes = {20, 14}, .align = TextAlign::left},
                       Storage::getValue("BlueChest"));
    gold = GoldAmount(*this, goldPlace, {.gap = 8, .width = 160});
}

void MItemRendererDailyTopPlayer::commitData() {
    const auto row = data<DailyTopPlayer>();
    if (!row) return;
    placeLabel.show(std::to_string(row->leaderBoardId + 1));
    const bool isHeld = row->player != nullptr;
    face.show(row->player);
    nameLabel.show(isHeld ? row->player->facebookName : "");
    gamesLabel.show(isHeld ? Storage::fill("GamesComp", {std::to_string(row->dailyTopGameAmount)}) : "");

    const bool isRewarded = row->dailyTopGoldReward != 0;
    const bool isInChest = isRewarded && row->dailyTopBoxedReward;
    rewardLabel.setVisible(isRewarded);
    chest->setVisible(isInChest);
    chestLabel.setVisible(isInChest);
    gold.setVisible(isRewarded && !isInChest);
    gold.show(DailyTop::getGoldText(row->dailyTopGoldReward));
}
