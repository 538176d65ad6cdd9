#include "results/ResultRow.h"

#include "model/Player.h"
#include "results/LevelProgress.h"
#include "ui/DesignUnits.h"
#include "ui/FittedText.h"
#include "ui/players/KisiResimGostericiS.h"

namespace {

// Design units
constexpr Size rowSize{976, 64};
constexpr double frameMargin = 6;
constexpr Rectangle avatarFrame{14, 4, 56, 56};
constexpr double avatarSide = 47;
constexpr double textMiddle = 32;
constexpr FittedText::Place namePlace{90, textMiddle, 200}, earningsPlace{570, textMiddle, 220};
/** Great sums get smaller letters before they are cut. */
const FittedText::Look nameLook{.sizes = {16}, .align = TextAlign::left},
    earningsLook{.sizes = {16, 12}, .align = TextAlign::left};
constexpr Rectangle coinPlace{530, 16, 31, 32};
constexpr Rectangle strikePlace{570, 30, 50, 5};
constexpr double ribbonLeft = 300, ribbonHeight = 54;
constexpr Point progressPlace{797, 12};

/** From here on a sum is shown whole. */
constexpr int wholeSum = 10'000'000;

}  // namespace

Earnings Earnings::withBonus(std::int64_t sum, std::int64_t bonus) {
    if (sum >= wholeSum) return {sum};
    return {sum - bonus, bonus};
}

std::string Earnings::text() const {
    const std::string first = Tools::getThousandNumberedString(static_cast<double>(base));
    return bonus == 0 ? first : first + " + " + Tools::getThousandNumberedString(static_cast<double>(bonus));
}

ResultRow::ResultRow(std::shared_ptr<Player> player, Earnings earnings)
    : player(std::move(player)), earnings(earnings) {
    resizeTo({Start::sV(rowSize.width), Start::sV(rowSize.height)});
}

void ResultRow::initialize() {
    add(make<Image>(getTex(Assets::EndingSlot)))->resizeTo({width(), height()});
    addPlayer();
    addEarnings();
}

void ResultRow::addPlayer() {
    const double side = Start::sV(avatarSide);
    const auto avatar = add(make<KisiResimGostericiS>(side, side, true));
    avatar->loadPlayerAvatar(player, KisiResimGostericiS::avatarSizeSquare);
    avatar->addRoundishMask();
    const auto frame = addPicture(*this, Assets::mprofileImgFrame, avatarFrame);
    avatar->moveTo({frame->x() + (frame->width() - side) / 2, frame->y() + (frame->height() - side) / 2});

    FittedText(*this, namePlace, nameLook).show(player->facebookName);
}

void ResultRow::addEarnings() {
    addPicture(*this, Assets::gold, coinPlace);
    FittedText(*this, earningsPlace, earningsLook).show(earnings.text());

    // Whoever left doesn't get what the bot won.
    if (!player->disconnectedBotIsPlaying || earnings.base <= 0) return;
    addPicture(*this, Assets::tournamentEliminationLine, strikePlace);
}

void ResultRow::addFrame() {
    const double margin = Start::sV(frameMargin);
    const auto frame = addAt(make<Image>(getTex(Assets::Frame_Gold)), 1);  // it lights the row's ground
    frame->resizeTo({width() + 2 * margin, height() + 2 * margin});
    frame->moveTo({-margin, -margin});
}

void ResultRow::addRibbon(const engine::TextureRef& picture) {
    const auto ribbon = add(make<Image>(getTex(picture)));
    ribbon->fitHeight(Start::sV(ribbonHeight));
    ribbon->moveTo({Start::sV(ribbonLeft), std::round((height() - ribbon->height()) / 2)});
}

Ref<LevelProgress> ResultRow::addLevelProgress() {
    const auto progress = add(make<LevelProgress>());
    progress->moveTo({Start::sV(progressPlace.x), Start::sV(progressPlace.y)});
    return progress;
}
