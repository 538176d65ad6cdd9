#include "results/ResultRow.h"

#include "model/Player.h"
#include "results/LevelProgress.h"
#include "ui/DesignUnits.h"
#include "ui/FittedText.h"
#include "ui/players/KisiResimGostericiS.h"

namespace {

// Design units
constexpr double rowWidth = 976, frameMargin = 6;
constexpr double earningsWidth = 180;
/** Great sums get smaller letters before they are cut. */
const FittedText::Look nameLook{.sizes = {16}, .align = TextAlign::left},
    earningsLook{.sizes = {16, 12}, .align = TextAlign::left};
constexpr Size coinSize{31, 32}, strikeSize{50, 5}, pointsSize{92, 34};
constexpr double pointsLeft = 450, ribbonHeight = 54, progressHeight = 40;

/** From here on a sum is shown whole. */
constexpr int wholeSum = 10'000'000;

}  // namespace

const ResultRow::Form ResultRow::aboveHand{.height = 64,
                                           .avatarFrame = {14, 4, 56, 56},
                                           .avatarSide = 47,
                                           .nameLeft = 90,
                                           .nameWidth = 200,
                                           .ribbonMiddle = 389.5,
                                           .coinLeft = 530,
                                           .earningsLeft = 570,
                                           .progressLeft = 797};
const ResultRow::Form ResultRow::withPoints{.height = 80,
                                            .avatarFrame = {16, 9, 62, 62},
                                            .avatarSide = 52,
                                            .nameLeft = 94,
                                            .nameWidth = 150,
                                            .ribbonMiddle = 338,
                                            .coinLeft = 570,
                                            .earningsLeft = 610,
                                            .progressLeft = 797};

Earnings Earnings::withBonus(std::int64_t sum, std::int64_t bonus) {
    if (sum >= wholeSum) return {sum};
    return {sum - bonus, bonus};
}

std::string Earnings::text() const {
    const std::string first = Tools::getThousandNumberedString(static_cast<double>(base));
    return bonus == 0 ? first : first + " + " + Tools::getThousandNumberedString(static_cast<double>(bonus));
}

ResultRow::ResultRow(std::shared_ptr<Player> player, Earnings earnings, const Form& form)
    : player(std::move(player)), earnings(earnings), form(form) {
    resizeTo({rowWidth, form.height});
}

void ResultRow::initialize() {
    add(make<Image>(getTex(Assets::EndingSlot)))->resizeTo({width(), height()});
    addPlayer();
    addEarnings();
}

void ResultRow::addPlayer() {
    const double side = form.avatarSide;
    const auto avatar = add(make<KisiResimGostericiS>(side, side, true));
    avatar->loadPlayerAvatar(player, KisiResimGostericiS::avatarSizeSquare);
    avatar->addRoundishMask();
    const auto frame = addPicture(*this, Assets::mprofileImgFrame, form.avatarFrame);
    avatar->moveTo({frame->x() + (frame->width() - side) / 2, frame->y() + (frame->height() - side) / 2});

    FittedText(*this, {form.nameLeft, form.height / 2, form.nameWidth}, nameLook).show(player->facebookName);
}

void ResultRow::addEarnings() {
    const double middle = form.height / 2;
    addPicture(*this, Assets::gold,
               {form.coinLeft, middle - coinSize.height / 2, coinSize.width, coinSize.height});
    FittedText(*this, {form.earningsLeft, middle, earningsWidth}, earningsLook).show(earnings.text());

    // Whoever left doesn't get what the bot won.
    if (player->disconnectedBotIsPlaying && earnings.base > 0)
        addPicture(*this, Assets::tournamentEliminationLine,
                   {form.earningsLeft, middle - 2, strikeSize.width, strikeSize.height});
}

void ResultRow::addPoints(int points, Color color) {
    const double middle = form.height / 2;
    addPicture(*this, Assets::onlineAmountArea,
               {pointsLeft, middle - pointsSize.height / 2, pointsSize.width, pointsSize.height});
    FittedText(*this, {pointsLeft, middle, pointsSize.width}, {.sizes = {16}, .color = color})
        .show(std::to_string(points));
}

void ResultRow::addFrame() {
    const auto frame = addAt(make<Image>(getTex(Assets::Frame_Gold)), 1);  // it lights the row's ground
    frame->resizeTo({width() + 2 * frameMargin, height() + 2 * frameMargin});
    frame->moveTo({-frameMargin, -frameMargin});
}

void ResultRow::addRibbon(const engine::TextureRef& picture) {
    const auto ribbon = add(make<Image>(getTex(picture)));
    ribbon->fitHeight(ribbonHeight);
    ribbon->moveTo(
        {std::round(form.ribbonMiddle - ribbon->width() / 2), std::round((height() - ribbon->height()) / 2)});
}

Ref<LevelProgress> ResultRow::addLevelProgress() {
    const auto progress = add(make<LevelProgress>());
    progress->moveTo({form.progressLeft, (form.height - progressHeight) / 2});
    return progress;
}
