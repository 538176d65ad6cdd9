#include "social/PistiFriendRow.h"

#include "assets/Assets.h"
#include "menu/UstPanelS.h"
#include "ui/MStaticPlumo.h"
#include "ui/PistiColors.h"
#include "ui/buttons/MButtonVariants.h"

namespace {

// Sizes and places in design units. The places are measured from the row's top left corner.
constexpr double rowHeight = 50;
constexpr Rectangle avatarPlace{5, 5, 40, 40};
constexpr double nameLeft = 52, nameEnd = 155;
constexpr FittedText::Place statePlace{52, 35, 100};
constexpr Rectangle buttonPlaces[]{{160, 0, 70, 50}, {230, 0, 70, 50}}, wideButtonPlace{160, 0, 140, 50};
constexpr double lineAlpha = 0.2;

constexpr Color onlineGreen = 0x33CC66, offlineRed = 0xFF0000;

}  // namespace

PistiFriendRow::PistiFriendRow(SocialPage page) : FriendRowView(page) {
    resizeTo({UstPanelS::panelWidth, rowHeight});
}

void PistiFriendRow::initialize() {
    addAvatar(avatarPlace);
    const FittedText::Look look{
        .sizes = {14, 12}, .color = engine::black, .align = TextAlign::left, .hasShadow = false};
    const double nameMiddle = hasState() ? rowHeight - statePlace.middle : rowHeight / 2;
    nameLabel = FittedText(*this, {nameLeft, nameMiddle, nameEnd - nameLeft}, look);
    if (hasState()) stateLabel = FittedText(*this, statePlace, look);

    const auto line = add(MStaticPlumo::getFlatImage(Assets::bg_black));
    line->resizeTo({width(), 1});
    line->setY(height() - 1);
    line->setAlpha(lineAlpha);
}

Rectangle PistiFriendRow::nextButtonPlace() {
    if (page == SocialPage::blockedPlayers) return wideButtonPlace;
    if (page == SocialPage::friends) return buttonPlaces[1];
    return buttonPlaces[buttons++];
}

Ref<MButton> PistiFriendRow::addButton(Meaning meaning) {
    const Rectangle place = nextButtonPlace();
    const auto button = make<MButtonText>(place.width, place.height);
    using namespace pistiColors;
    button->setLabelColor(meaning == Meaning::good ? green : meaning == Meaning::bad ? red : navy);
    placeButton(button, place);
    return button;
}

void PistiFriendRow::showState(bool isOnline) {
    stateLabel.setColor(isOnline ? onlineGreen : offlineRed);
    FriendRowView::showState(isOnline);
}
