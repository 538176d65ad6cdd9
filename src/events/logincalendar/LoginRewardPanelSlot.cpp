/*
 * Draws one day of the calendar in one of two designs, which differ in their measures and in their
 * boxes. The boxes come first, then a layer with the reward and the name, and last a tick if the
 * day has been received, so that each lies in front of the one before. look() reads
 * C::useMainScreenV2 anew at each call, so the flag has to keep its value from the constructor,
 * which sets the size, to initialize(), which draws.
 */
#include "events/logincalendar/LoginRewardPanelSlot.h"

#include "facades/C.h"
#include "texts/Storage.h"
#include "ui/DesignUnits.h"
#include "ui/FittedText.h"

namespace {

// The look of one day in the calendar. Places and sizes are in design units, from the slot's corner.
struct Look {
    Size size;
    Rectangle pile;
    Point light;
    double lightOfToday, lightAlpha;
    // Left edge, middle height and width of a text. In the new look the box of the name spans y
    // from 202 to 251, so its text is placed at 227.
    FittedText::Place reward, name;
    std::vector<double> goldSizes, experienceSizes, nameSizes;
    TextAlign rewardAlign, nameAlign;
};
const Look newLook{.size = {160, 251},
                   .pile = {27, 35.5, 106, 69},
                   .light = {80, 70},
                   .lightOfToday = 156,
                   .lightAlpha = 0.7,
                   .reward = {4, 145, 152},
                   .name = {4, 227, 152},
                   .goldSizes = {24, 18},
                   .experienceSizes = {18, 14},
                   .nameSizes = {24, 18},
                   .rewardAlign = TextAlign::center,
                   .nameAlign = TextAlign::center};
const Look olderLook{.size = {167, 189},
                     .pile = {30, 30, 98, 75},
                     .light = {79, 68},
                     .lightOfToday = 130,
                     .lightAlpha = 0.8,
                     .reward = {12, 128, 137},
                     .name = {15, 160.5, 137},
                     .goldSizes = {15, 13},
                     .experienceSizes = {15, 13},
                     .nameSizes = {18, 15},
                     .rewardAlign = TextAlign::right,
                     .nameAlign = TextAlign::left};
const Look& look() { return C::useMainScreenV2 ? newLook : olderLook; }

constexpr Rectangle rewardBox{0, 0, 160, 197}, nameBox{0, 202, 160, 49};
// Each light reaches 4 units beyond its box on every side: the name's box starts at 202 and is 49
// high, so its light starts at 198 and is 57 high.
constexpr Rectangle rewardBoxLight{-4, -4, 168, 205}, nameBoxLight{-4, 198, 168, 57};
constexpr Rectangle scroll{36, 30, 83, 75}, tick{55, 35, 68, 71};
constexpr double plainLight = 70, plainLightAlpha = 0.5;
constexpr double receivedAlpha = 0.3;

}  // namespace

Size LoginRewardPanelSlot::size() { return look().size; }

LoginRewardPanelSlot::LoginRewardPanelSlot(Day day) : day(std::move(day)) { resizeTo(size()); }

void LoginRewardPanelSlot::initialize() {
    addBoxes();
    // The reward and the name share a layer, so that one alpha value fades both on a received day.
    // The boxes and the tick belong to the slot itself and keep their full strength.
    const auto content = placed(add(make<Control>()), {0, 0, size().width, size().height});
    addReward(*content);
    FittedText(*content, look().name, {.sizes = look().nameSizes, .align = look().nameAlign}).show(day.name);
    if (!day.isReceived) return;
    content->setAlpha(receivedAlpha);
    addPicture(*this, Assets::check, tick);
}

void LoginRewardPanelSlot::addBoxes() {
    if (C::useMainScreenV2) {
        // The lights have to be added before the boxes, which cover all of them but the rim.
        if (day.isToday) {
            addPicture(*this, Assets::grayAreaHighlight08, rewardBoxLight);
            addPicture(*this, Assets::grayAreaHighlight10, nameBoxLight);
        }
        addPicture(*this, Assets::grayArea08, rewardBox);
        addPicture(*this, Assets::grayArea10, nameBox);
    } else {
        addPicture(*this, Assets::frameR, {0, 0, size().width, size().height});
    }
    if (!day.isToday) return;
    const double side = look().lightOfToday;
    addPicture(*this, Assets::Shine, around(look().light, {side, side}))->setAlpha(look().lightAlpha);
}

// Gold is handled first, and the text of the experience replaces that of the gold. If neither
// amount is above zero, the text stays empty.
void LoginRewardPanelSlot::addReward(Container& to) {
    const bool isNew = C::useMainScreenV2;
    std::string text;
    if (day.gold > 0) {
        if (isNew)
            addPicture(to, Assets::Shine, around(look().light, {plainLight, plainLight}))
                ->setAlpha(plainLightAlpha);
        addPicture(to, Assets::goldpileA, look().pile);
        // In the new design the number stands alone beside the pile; the older one adds the word
        // for gold.
        text = Tools::getThousandNumberedString(day.gold) + (isNew ? "" : " " + Storage::getValue("Gold"));
    }
    if (day.experience > 0) {
        addPicture(to, Assets::scroll, scroll);
        text = Tools::getThousandNumberedString(day.experience) + " " + Storage::getValue("ExpPoint");
    }
    FittedText(to, look().reward,
               {.sizes = day.experience > 0 ? look().experienceSizes : look().goldSizes,
                .align = look().rewardAlign})
        .show(text);
}
