#include "topbar/UstBilgiEkraniPortreS.h"

#include <fmt/format.h>

#include "assets/Assets.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "model/OurPlayer.h"
#include "model/Player.h"
#include "settings/PersistentData.h"
#include "texts/Storage.h"
#include "topbar/UstBilgiEkraniS.h"
#include "ui/MStaticPlumo.h"
#include "ui/players/KisiResimGostericiS.h"

namespace {
// Design units
constexpr double portraitWidth = 150, textGap = 3;
constexpr double nameSize = 14, nameTop = 2, pointSize = 13, pointTop = 19;
constexpr double litAlpha = 0.3;
}  // namespace

UstBilgiEkraniPortreS::UstBilgiEkraniPortreS() { resizeTo({portraitWidth, UstBilgiEkraniS::upperHeight}); }

void UstBilgiEkraniPortreS::initialize() {
    MTouchObject::initialize();
    avatar = add(make<KisiResimGostericiS>(imageHeight, imageHeight, true));
    avatar->moveTo(
        {width() - imageHeight - UstBilgiEkraniS::padding, std::round((height() - imageHeight) / 2)});
    nameLabel = addLine(MStaticPlumo::getUbuntuLabel({.size = nameSize, .align = TextAlign::right}), nameTop);
    pointLabel =
        addLine(MStaticPlumo::getTimesLabel({.size = pointSize, .align = TextAlign::right}), pointTop);
    hlImage = add(MStaticPlumo::getFlatImage(Assets::bg_blue));
    hlImage->resizeTo({width(), height()});
    hlImage->setAlpha(litAlpha);
    hlImage->setVisible(false);

    on(Event::triggered, this, [] { screens().kisiBilgiEkraniniGoster(OurPlayer::getInfoAsPlayer()); });
    stage()->on(Event::resize, this, [this] {
        if (PersistentData::languageChangeInProgress) loadInfoNow();
    });
    loadInfoNow();
}

Ref<Label> UstBilgiEkraniPortreS::addLine(const Ref<Label>& line, double top) {
    add(line);
    line->setWidth(avatar->x() - textGap);
    line->setEllipsis(true);
    line->setY(top);
    return line;
}

void UstBilgiEkraniPortreS::loadInfoNow() {
    if (OurPlayer::us.playerIndex == -1 || !avatar) return;
    const auto us = OurPlayer::getInfoAsPlayer();
    us->makeCanShowProfileTrue();
    avatar->loadPlayerAvatar(us, KisiResimGostericiS::avatarSizeSquare);
    MStaticPlumo::setTextToLabel(nameLabel, OurPlayer::us.facebookName);
    MStaticPlumo::setTextToLabel(pointLabel,
                                 fmt::format("{}: {:.0f}", Storage::getValue("Point"), OurPlayer::us.point));
}

void UstBilgiEkraniPortreS::stateChanged() { hlImage->setVisible(currentState() == STATE_DOWN); }
