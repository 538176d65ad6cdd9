#include "social/LandscapeFriendRow.h"

#include "menu/UstPanelS.h"
#include "ui/DesignUnits.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/players/KisiResimGostericiS.h"

namespace {

// Sizes and places in design units. The places are measured from the row's top left corner.
constexpr double rowHeight = 90;
constexpr Rectangle avatarPlace{54, 16, 52, 52}, framePlace{50, 12, 60, 60};
constexpr double nameLeft = 125, textEnd = 455, textGap = 10;
constexpr FittedText::Place statePlace{325, 42, 130};
constexpr Rectangle dotPlace{95, 54, 22, 22}, signPlace{14, 14, 30, 30};
constexpr Rectangle buttonPlaces[]{{469, 12, 210, 60}, {684, 12, 210, 60}};
constexpr double lineHeight = 5, lineMargin = 50;
/** MButton enlarges texts in the landscape games: 14 is shown as 24. */
constexpr int fontSize = 14;

}  // namespace

LandscapeFriendRow::LandscapeFriendRow(SocialPage page) : FriendRowView(page) {
    resizeTo({UstPanelS::panelWidth, rowHeight});
}

void LandscapeFriendRow::initialize() {
    addAvatar(avatarPlace);
    avatar->addRoundishMask(KisiResimGostericiS::octagon);
    const bool isGold = page != SocialPage::blockedPlayers;
    frame = addPicture(*this, isGold ? Assets::mprofileImgFrame : Assets::ProfileImgSaloon, framePlace);

    const FittedText::Look look{.sizes = {22, 18}, .align = TextAlign::left};
    const double nameEnd = hasState() ? statePlace.left - textGap : textEnd;
    nameLabel = FittedText(*this, {nameLeft, statePlace.middle, nameEnd - nameLeft}, look);
    if (hasState()) {
        stateLabel = FittedText(*this, statePlace, look);
        stateDot = addPicture(*this, Assets::offlineRound, dotPlace);
    }
    addPicture(*this, Assets::splitLine,
               {lineMargin, rowHeight - lineHeight, UstPanelS::panelWidth - 2 * lineMargin, lineHeight});
}

void LandscapeFriendRow::showState(bool isOnline) {
    FriendRowView::showState(isOnline);
    frame->setTexture(getTex(isOnline ? Assets::mprofileImgFrame : Assets::ProfileImgSaloon));
    stateDot->setTexture(getTex(isOnline ? Assets::onlineRound : Assets::offlineRound));
}

Ref<MButton> LandscapeFriendRow::addButton(Meaning meaning) {
    const Rectangle& place = buttonPlaces[signs.size()];
    const auto button = make<MButtonBlue>(place.width, place.height);
    button->setLabelFontSize(fontSize);
    placeButton(button, place);
    Ref<Image> sign;
    if (page == SocialPage::requests) {
        sign =
            addPicture(*button, meaning == Meaning::good ? Assets::tickround : Assets::wronground, signPlace);
        sign->setTouchable(false);
    }
    signs.push_back(sign);
    return button;
}

void LandscapeFriendRow::setBusy(std::size_t button, bool isBusy) {
    if (signs[button]) signs[button]->setVisible(!isBusy);
}
