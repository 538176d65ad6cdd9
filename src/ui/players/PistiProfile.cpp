#include "ui/players/PistiProfile.h"

#include "model/Player.h"
#include "texts/Storage.h"
#include "ui/DesignUnits.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/dialogs/PistiGround.h"
#include "ui/players/KisiBilgiEkrani2S.h"

namespace {

// Sizes and places in design units. The places are measured from the popup's top left corner.
constexpr Size usualSize{300, 250}, wideSize{420, 250};
/** On a stage that is wider than this, the popup has its wide size. */
constexpr double wideStage = 600;
constexpr Rectangle behindAvatar{11, 45, 120, 190}, avatarPlace{21, 55, 100, 100};
constexpr Rectangle chatPlace{16, 160, 110, 30}, reportPlace{16, 195, 110, 30};
constexpr Point textPlace{137, 51}, starPlace{139, 201};
constexpr double textMargin = 5, textSize = 14, smallestTextSize = 12, leading = 5;
constexpr double closeSide = 30, closeMargin = 3;

}  // namespace

void PistiProfile::initialize() {
    ground = add(make<PistiGround>(PistiGround::Strip::movesBox));
    handle = ground->strip;
    placed(add(MStaticPlumo::getFlatImage(Assets::bg_grey3)), behindAvatar);
    addAvatar(avatarPlace);
    text = add(MStaticPlumo::getTimesLabel({.size = textSize, .color = engine::black, .leading = leading}));
    text->moveTo(textPlace);
    text->setEllipsis(true);
    chatButton = addButton<MButtonBlue>(chatPlace, &Popup::openChat, Storage::getValue("Chat"));
    reportButton = addButton<MButtonBlue>(reportPlace, &Popup::sikayetEtClick, Storage::getValue("ReportP"));
    star = addPicture(*this, Assets::profileStar, {starPlace.x, starPlace.y, markSide, markSide});
    addMarks(starPlace);
    closeButton = addCloseButton({0, closeMargin, closeSide, closeSide});
}

void PistiProfile::fitStage(double stageWidth) {
    const Size size = stageWidth > wideStage ? wideSize : usualSize;
    resizeTo(size);
    ground->resizeTo(size);
    text->setWidth(size.width - textPlace.x - textMargin);
    closeButton->setX(size.width - closeSide - closeMargin);
    MStaticPlumo::createDarkGlow(*this);
}

void PistiProfile::show(const ProfileNews& news) {
    ProfileView::show(news);
    const Player& player = *news.player;
    const std::string name = Storage::getValue("Name") + ": " + player.facebookName;
    const std::string points = Storage::getValue("Point") + ": " + news.gold;
    MStaticPlumo::setTextToLabel(
        text, name + "\n" + points + "\n" + news.games + "\n" + news.highest + "\n" + news.start);
    // A long name or a high number of points needs smaller letters.
    MStaticPlumo::shrinkTextToFit(text, textSize, smallestTextSize);
    star->setVisible(player.isVIP);
    marks->setX(starPlace.x + (player.isVIP ? markStep : 0));
}
