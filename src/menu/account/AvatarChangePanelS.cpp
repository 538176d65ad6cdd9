/*
 * Lets the player step through numbered pictures or, with a linked account, switch to the social
 * picture. The arrows change currentIndex and the switch holds its own state; after either
 * changes, refreshPanel() derives the preview, the number and the visible controls from both.
 * save() sends the two values in one packet and removes the panel. The switch exists only for a
 * linked account, so it is checked for null before it is read.
 */
#include "menu/account/AvatarChangePanelS.h"

#include <fmt/format.h>

#include "engine/tree/TapShield.h"
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "model/OurPlayer.h"
#include "texts/Storage.h"
#include "ui/DesignUnits.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/buttons/OnOffSwitch.h"
#include "ui/players/KisiResimGostericiS.h"
#include "ui/screens/PanelSlots.h"

namespace {

constexpr int saveMyPicture = 6;

// In design units. The preview and everything below it move down when there is a switch above them.
struct Places {
    Point socialCaption, socialSwitch;
    double captionTop, previewTop, arrowTop, numberTop;
    double movesBy, numberMovesBy;
    double arrow, arrowsFromMiddle;
};
// With a switch, the preview moves from 128 to 158 and the arrows from 135 to 165, but the number
// only from 220 to 242.
constexpr Places landscape{{103, 74}, {395, 62}, 78, 128, 135, 220, 30, 22, 60, 120};
// Here everything that moves does so by 10: the preview goes from 120 to 130 and the number from
// 206 to 216.
constexpr Places pisti{{15, 58}, {205, 52}, 90, 120, 137, 206, 10, 10, 40, 85};
constexpr double faceSize = 75, frameSize = 90, lightSize = 220, lightAlpha = 0.55;
constexpr Color gold = 0xFFDF01;

const Places& placesInUse() { return Start::isPisti ? pisti : landscape; }

}  // namespace

void MainClassS::makeAvatarChangePanelVisible() { panels().showOnce<AvatarChangePanelS>(); }
void MainClassS::removeAvatarChangePanel() { panels().remove<AvatarChangePanelS>(); }

// The link is read once, so that the layout and the texts agree for as long as the panel exists.
// The index starts at the player's present picture, so saving without a tap on an arrow sends the
// same number again.
AvatarChangePanelS::AvatarChangePanelS()
    : FormDialog({.landscape = {600, 400},
                  .pisti = {300, 300},
                  .mark = Assets::dialogPicture,
                  .title = "PicOpt",
                  .yes = "Save",
                  .no = "Cancel"}),
      isLinked(OurPlayer::IsFacebookIntegratedAccount()),
      currentIndex(OurPlayer::us.pictureIndex) {}

void AvatarChangePanelS::initialize() {
    FormDialog::initialize();
    const Places& places = placesInUse();
    if (isLinked) addSocialPicture();
    caption = addText(places.captionTop);
    addPreview(places.previewTop + (isLinked ? places.movesBy : 0));
    addChoice(isLinked ? places.movesBy : 0);

    yesButton->on(Event::triggered, this, &AvatarChangePanelS::save);
    noButton->on(Event::triggered, this, [] { screens().removeAvatarChangePanel(); });
    setTexts();
    // Has to come last, because refreshPanel() uses the caption, the choice, the preview and the
    // number without checking whether they exist.
    refreshPanel();
}

void AvatarChangePanelS::addSocialPicture() {
    socialPictureCaption =
        add(Start::isPisti ? MStaticPlumo::getTimesLabel({.size = 14, .color = engine::black})
                           : MStaticPlumo::getShadowedLabel({.size = 22}));
    socialPictureCaption->moveTo(placesInUse().socialCaption);
    const auto control = make<OnOffSwitch>();
    // Set before the handler is connected, so that this first state can't call refreshPanel()
    // while the preview is still missing.
    control->setOn(OurPlayer::us.prefersPicture == 1);
    control->moveTo(placesInUse().socialSwitch);
    usesSocialPicture = add(control);
    usesSocialPicture->on(Event::change, this, &AvatarChangePanelS::refreshPanel);
}

void AvatarChangePanelS::addPreview(double top) {
    // For a width of 600 and a top of 128 this is (300, 165.5). The light, the face and the frame
    // have different sizes and share this middle.
    const Point middle{width() / 2, top + faceSize / 2};
    if (!Start::isPisti)
        addPicture(*this, Assets::BlueLightRound, around(middle, {lightSize, lightSize}))
            ->setAlpha(lightAlpha);
    preview = add(make<KisiResimGostericiS>(faceSize, faceSize, true));
    // Rounded to a whole unit: 300 - 37.5 = 262.5 becomes 263.
    preview->moveTo({std::round(middle.x - faceSize / 2), top});
    if (Start::isPisti) return;
    preview->addRoundishMask(KisiResimGostericiS::octagon);
    addPicture(*this, Assets::mprofileImgFrame, around(middle, {frameSize, frameSize}));
}

void AvatarChangePanelS::addChoice(double lower) {
    const Places& places = placesInUse();
    // The arrows and the number share a group, so that refreshPanel() can hide them together when
    // the social picture is chosen.
    choice = add(make<Group>());
    // For a width of 600 in landscape, the arrows of 60 start at 300 - 120 - 30 = 150 and 300 +
    // 120 - 30 = 390, equally far from the middle.
    const double middle = width() / 2, top = places.arrowTop + lower;
    addArrow({middle - places.arrowsFromMiddle - places.arrow / 2, top}, "previous", -1);
    addArrow({middle + places.arrowsFromMiddle - places.arrow / 2, top}, "next", 1);
    numberLabel = choice->add(
        Start::isPisti
            ? MStaticPlumo::getTimesLabel({.size = 14, .color = engine::black, .align = TextAlign::center})
            : MStaticPlumo::getShadowedLabel({.size = 22, .color = gold, .align = TextAlign::center}));
    numberLabel->setWidth(width());
    // The number has its own shift and ignores `lower`, which applies to the arrows.
    numberLabel->setY(places.numberTop + (isLinked ? places.numberMovesBy : 0));
}

Ref<MButton> AvatarChangePanelS::addArrow(Point place, const char* name, int step) {
    const double side = placesInUse().arrow;
    // The explicit Ref<MButton> gives both branches the same type, which the conditional operator
    // needs here.
    const auto arrow =
        choice->add(Start::isPisti ? Ref<MButton>(make<MButtonBlue>(side, side)) : make<MButton>(side, side));
    if (Start::isPisti)
        arrow->setText(step < 0 ? "<" : ">");
    else if (step < 0)
        arrow->setPictures(Assets::return_up, Assets::return_down);
    else
        arrow->setPictures(Assets::next_up, Assets::next_down);
    arrow->moveTo(place);
    arrow->setName(name);
    engine::countEveryTap(*arrow);
    arrow->on(Event::triggered, this, [this, step] {
        currentIndex += step;
        // The numbers form a ring: a step back from minIndex leads to maxIndex, and a step on from
        // maxIndex leads to minIndex. An index that started outside the range is also brought into
        // it by the first tap.
        if (currentIndex < minIndex) currentIndex = maxIndex;
        if (currentIndex > maxIndex) currentIndex = minIndex;
        refreshPanel();
    });
    return arrow;
}

void AvatarChangePanelS::setTexts() {
    FormDialog::setTexts();
    if (socialPictureCaption) MStaticPlumo::setTextToLabel(socialPictureCaption, Storage::getValue("FbPic"));
    // This caption doesn't move down for the switch. In landscape its top of 78 would meet the
    // caption of the switch at 74, so it stays empty there. In Pişti the two are at 90 and 58, and
    // both fit.
    MStaticPlumo::setTextToLabel(caption, isLinked && !Start::isPisti ? "" : Storage::getValue("PicSel"));
}

void AvatarChangePanelS::refreshPanel() {
    const bool isSocial = usesSocialPicture && usesSocialPicture->isOn();
    caption->setVisible(!isSocial);
    choice->setVisible(!isSocial);
    // The preview takes its picture from a player object, so the choice has to be written into
    // that object before loadPlayerAvatar() is called.
    const auto us = OurPlayer::getInfoAsPlayer();
    us->prefersPicture = isSocial ? 1 : 0;
    us->pictureIndex = currentIndex;
    us->makeCanShowProfileTrue();
    preview->loadPlayerAvatar(us, KisiResimGostericiS::avatarSizeNormal);
    MStaticPlumo::setTextToLabel(numberLabel, fmt::format("{} / {}", currentIndex, maxIndex));
}

void AvatarChangePanelS::save() {
    Packet wish(C::packetCodeEmailAndPassword);
    // The bytes have a fixed order: the kind of request, then 1 for the social picture or 0, then
    // the number. The number is sent even when the social picture is chosen.
    wish.putByte(saveMyPicture);
    wish.putByte(usesSocialPicture && usesSocialPicture->isOn() ? 1 : 0);
    wish.putByte(currentIndex);
    request.ask(wish);
    screens().removeAvatarChangePanel();
}
