#include "events/dailytop/MItemRendererDailyTopPlayer.h"

#include "events/EventPanel.h"
#include "model/ListedPlayers.h"
#include "texts/Storage.h"

namespace {

// Design units
constexpr double middle = 40;
constexpr Rectangle facePlace{94, 11, 58, 58}, chestPlace{622, 14, 60, 52};
/** From here on an amount is told in millions. */
constexpr double shortenedFrom = 10'000'000;

}  // namespace

MItemRendererDailyTopPlayer::MItemRendererDailyTopPlayer() { resizeTo(size); }

void MItemRendererDailyTopPlayer::initialize() {
    MItemRendererBase::initialize();
    addPicture(*this, Assets::secondBkgWide, {0, 0, size.width, size.height});
    const auto addText = [this](double left, double width, double textSize, Color color) {
        return FittedText(*this, {left, middle, width},
                          {.sizes = {textSize, 14}, .color = color, .align = TextAlign::left});
    };
    placeLabel = FittedText(*this, {10, middle, 70}, {.sizes = {32, 22}});
    face = FramedAvatar(*this, facePlace, FramedAvatar::Picture::lent);
    nameLabel = addText(168, 136, 22, engine::white);
    gamesLabel = addText(310, 240, 18, paleText);
    rewardLabel = FittedText(*this, {520, middle, 94},
                             {.sizes = {18, 14}, .color = paleText, .align = TextAlign::right});
    rewardLabel.show(Storage::getValue("Reward") + ":");
    chest = addPicture(*this, Assets::chest1, chestPlace);
    chestLabel = addText(694, 146, 20, engine::white);
    chestLabel.show(Storage::getValue("BlueChest"));
    gold = GoldAmount(*this, {636, middle}, {.gap = 8, .width = 160});
}

void MItemRendererDailyTopPlayer::commitData() {
    const auto row = data<DailyTopPlayer>();
    if (!row) return;
    placeLabel.show(std::to_string(row->leaderBoardId + 1));
    const bool isHeld = row->player != nullptr;
    face.show(row->player);
    nameLabel.show(isHeld ? row->player->facebookName : "");
    gamesLabel.show(isHeld ? std::to_string(row->dailyTopGameAmount) + " " + Storage::getValue("GamesComp")
                           : "");

    const bool isRewarded = row->dailyTopGoldReward != 0;
    const bool isInChest = isRewarded && row->dailyTopBoxedReward;
    rewardLabel.setVisible(isRewarded);
    chest->setVisible(isInChest);
    chestLabel.setVisible(isInChest);
    gold.setVisible(isRewarded && !isInChest);
    gold.show(Tools::getShortedThousandNumberedString(row->dailyTopGoldReward, shortenedFrom));
}
