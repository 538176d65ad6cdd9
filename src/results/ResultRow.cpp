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
const FittedText::Look nameLook{.sizes = {16}, .align = TextAlign::left};
constexpr Size pointsSize{92, 34};
constexpr double pointsLeft = 450, ribbonHeight = 54, progressHeight = 40;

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

ResultRow::ResultRow(std::shared_ptr<Player> player, Earnings earnings, const Form& form)
    : player(std::move(player)), earnings(earnings), form(form) {
    resizeTo({rowWidth, form.height});
}

void ResultRow::initialize() {
    add(make<Image>(getTex(Assets::EndingSlot)))->resizeTo({width(), height()});
    addPlayer();
    earnings.addTo(*this, {form.coinLeft, form.earningsLeft, form.height / 2, earningsWidth}, player);
}

void ResultRow::addPlayer() {
    const double side = form.avatarSide;
    const auto avatar = add(make<KisiResimGostericiS>(side, side, true));
    avatar->loadPlayerAvatar(player, KisiResimGostericiS::avatarSizeSquare);
    avatar->addRoundishMask(KisiResimGostericiS::octagon);
    const auto frame = addPicture(*this, Assets::mprofileImgFrame, form.avatarFrame);
    avatar->moveTo({frame->x() + (frame->width() - side) / 2, frame->y() + (frame->height() - side) / 2});

    FittedText(*this, {form.nameLeft, form.height / 2, form.nameWidth}, nameLook).show(player->facebookName);
}

void ResultRow::addPoints(int points, Color color) {
    const double middle = form.height / 2;
    addPicture(*this, Assets::onlineAmountArea,
               {pointsLeft, middle - pointsSize.height / 2, pointsSize.width, pointsSize.height});
    FittedText(*this, {pointsLeft, middle, pointsSize.width}, {.sizes = {16}, .color = color})
        .show(std::to_string(points));
}

void ResultRow::addFrame() {
    // The frame is drawn in front of the row's background, but behind the texts.
    const auto frame = addAt(make<Image>(getTex(Assets::Frame_Gold)), 1);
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
