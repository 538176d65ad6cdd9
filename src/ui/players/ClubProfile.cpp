#include "ui/players/ClubProfile.h"

#include "engine/text/Utf8.h"
#include "model/ClubData.h"
#include "model/Player.h"
#include "texts/Storage.h"
#include "ui/DesignUnits.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/players/ClubAmblem.h"
#include "ui/players/KisiBilgiEkrani2S.h"
#include "ui/players/KisiResimGostericiS.h"

namespace {

// Sizes and places in design units. The places are measured from the popup's top left corner.
constexpr Size panelSize{408, 650};
constexpr Rectangle avatarPlace{143, 5, 120, 120}, crownPlace{171, -20, 54, 43};
constexpr double behindAvatarAlpha = 0.75;
/** The marks for abilities are between the player's picture and the name. */
constexpr Point marksPlace{187, 151};
constexpr Rectangle chatPlace{34, 550, 165, 60}, reportPlace{209, 550, 165, 60}, closePlace{358, 38, 60, 60};

constexpr double textSize = 22, smallestNameSize = 17, levelSize = 18, leading = 5;
constexpr FittedText::Place namePlace{41, 210, 326}, goldPlace{92, 264, 275};
/** The level is written inside the star, which has space for three digits. */
constexpr FittedText::Place levelPlace{251, 117, 28};
constexpr Point statisticsPlace{90, 384};

constexpr Rectangle clubAmblemPlace{80, 314, 55, 55}, clubButtonPlace{70, 324, 263, 38};
constexpr double clubButtonAlpha = 0.5;
constexpr Point clubPlace{140, 329}, noClubPlace{90, 329};
constexpr double clubWidth = 250;

/** Long names get smaller letters. */
double clubTextSize(const std::string& name) {
    const std::size_t length = engine::toCodePoints(name).size();
    return length > 15 ? 16 : length > 10 ? 18 : textSize;
}

}  // namespace

ClubProfile::ClubProfile(KisiBilgiEkrani2S& popup) : ProfileView(popup) { resizeTo(panelSize); }

void ClubProfile::initialize() {
    const auto avatar = addAvatar(avatarPlace);
    avatar->addBlackBackground(behindAvatarAlpha);
    avatar->addRoundishMask(KisiResimGostericiS::octagon);
    addGround(Assets::statsPanel2);
    crown = addPicture(*this, Assets::crown, crownPlace);
    addMarks(marksPlace);
    addTexts();
    addClub();

    chatButton = addButton<MButtonBlue>(chatPlace, &Popup::openChat, Storage::getValue("Chat"));
    reportButton = addButton<MButtonRed>(reportPlace, &Popup::sikayetEtClick, Storage::getValue("ReportP"));
    addCloseButton(closePlace);
}

void ClubProfile::addTexts() {
    nameLabel = FittedText(*this, namePlace, {.sizes = {textSize, smallestNameSize}});
    goldLabel = FittedText(*this, goldPlace, {.sizes = {textSize}, .align = TextAlign::left});
    levelLabel = FittedText(*this, levelPlace, {.sizes = {levelSize, 1}});
    statistics = add(MStaticPlumo::getUbuntuLabel({.size = textSize, .leading = leading}));
    statistics->moveTo(statisticsPlace);
    statistics->setTouchable(false);
}

void ClubProfile::addClub() {
    clubAmblem = add(make<ClubAmblem>(clubAmblemPlace.width, clubAmblemPlace.height));
    clubAmblem->moveTo(clubAmblemPlace.corner());
    clubLabel = add(MStaticPlumo::getUbuntuLabel({.size = textSize}));
    clubLabel->setWidth(clubWidth);
    clubLabel->setEllipsis(true);
    clubButton = addButton<MButton>(clubButtonPlace, &Popup::clubButton_clicked);
    clubButton->setHighlightedBackground(make<Image>(getTex(Assets::club_button_highlight)));
    clubButton->setAlpha(clubButtonAlpha);
}

void ClubProfile::show(const ProfileNews& news) {
    ProfileView::show(news);
    nameLabel.show(news.player->facebookName);
    goldLabel.show(news.gold);
    levelLabel.show(std::to_string(news.player->level));
    statistics->setText(news.games + "\n" + news.start);
    crown->setVisible(news.player->isVIP);
    showClub(news);
}

void ClubProfile::showClub(const ProfileNews& news) {
    const bool isMember = news.club != nullptr;
    MStaticPlumo::setTextToLabel(clubLabel, news.clubName);
    clubLabel->setTextSize(clubTextSize(news.clubName));
    clubLabel->moveTo(isMember ? clubPlace : noClubPlace);
    clubButton->setVisible(isMember);
    clubAmblem->setVisible(isMember);
    if (isMember) clubAmblem->addAmblemWithIndex(news.club->amblemIndex);
}
