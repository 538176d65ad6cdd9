#include "results/ResultRow.h"

#include "assets/Assets.h"
#include "facades/Start.h"
#include "model/Player.h"
#include "results/LevelProgress.h"
#include "ui/MStaticPlumo.h"
#include "ui/players/KisiResimGostericiS.h"

namespace {

// Design units
constexpr Size rowSize{976, 64};
constexpr double frameMargin = 6;
constexpr Rectangle avatarFrame{14, 4, 56, 56};
constexpr double avatarSide = 47;
constexpr double textSize = 16, textTop = 21;
constexpr double nameLeft = 90, nameWidth = 200;
constexpr Rectangle coinPlace{530, 16, 31, 32};
constexpr double earningsLeft = 570;
constexpr Size strikeSize{50, 5};
constexpr double ribbonLeft = 300, ribbonHeight = 54;
constexpr Point progressPlace{797, 12};

/** From here on a sum is shown whole. */
constexpr int wholeSum = 10'000'000;

Ref<Label> textAt(double left) {
    const auto label =
        MStaticPlumo::getUbuntuLabel(Start::sV(textSize), engine::white, TextAlign::left, 0, false, true);
    label->moveTo({Start::sV(left), Start::sV(textTop)});
    return label;
}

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
    const auto frame = add(make<Image>(getTex(Assets::mprofileImgFrame)));
    frame->resizeTo({Start::sV(avatarFrame.width), Start::sV(avatarFrame.height)});
    frame->moveTo({Start::sV(avatarFrame.x), Start::sV(avatarFrame.y)});
    avatar->moveTo({frame->x() + (frame->width() - side) / 2, frame->y() + (frame->height() - side) / 2});

    const auto name = add(textAt(nameLeft));
    name->setWidth(Start::sV(nameWidth));
    name->setEllipsis(true);
    MStaticPlumo::setTextToLabel(name, player->facebookName);
}

void ResultRow::addEarnings() {
    const auto coin = add(make<Image>(getTex(Assets::gold)));
    coin->resizeTo({Start::sV(coinPlace.width), Start::sV(coinPlace.height)});
    coin->moveTo({Start::sV(coinPlace.x), Start::sV(coinPlace.y)});
    const auto text = add(textAt(earningsLeft));
    MStaticPlumo::setTextToLabel(text, earnings.text());

    // Whoever left doesn't get what the bot won.
    if (!player->disconnectedBotIsPlaying || earnings.base <= 0) return;
    const auto strike = add(make<Image>(getTex(Assets::tournamentEliminationLine)));
    strike->resizeTo({Start::sV(strikeSize.width), Start::sV(strikeSize.height)});
    strike->moveTo({text->x(), std::round(text->y() + (text->height() - strike->height()) / 2)});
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
