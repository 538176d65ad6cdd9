#include "social/LandscapeFriendRow.h"

#include "menu/UstPanelS.h"
#include "ui/DesignUnits.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/players/KisiResimGostericiS.h"

namespace {

// Design units, from the row's corner
constexpr double rowHeight = 90;
constexpr Rectangle avatarPlace{54, 16, 52, 52}, framePlace{50, 12, 60, 60};
constexpr double nameLeft = 125, textEnd = 455, textGap = 10;
constexpr FittedText::Place statePlace{325, 42, 130};
constexpr Rectangle buttonPlaces[]{{469, 12, 210, 60}, {684, 12, 210, 60}};
constexpr double lineHeight = 5, lineMargin = 50;

}  // namespace

LandscapeFriendRow::LandscapeFriendRow(SocialPage page) : FriendRowView(page) {
    resizeTo(inWholeUnits(Size{UstPanelS::panelWidth, rowHeight}));
}

void LandscapeFriendRow::initialize() {
    addAvatar(avatarPlace);
    avatar->addRoundishMask(KisiResimGostericiS::octagon);
    addPicture(*this, Assets::mprofileImgFrame, framePlace);

    const FittedText::Look look{.sizes = {22, 18}, .align = TextAlign::left};
    const double nameEnd = hasState() ? statePlace.left - textGap : textEnd;
    nameLabel = FittedText(*this, {nameLeft, statePlace.middle, nameEnd - nameLeft}, look);
    if (hasState()) stateLabel = FittedText(*this, statePlace, look);
    addPicture(*this, Assets::splitLine,
               {lineMargin, rowHeight - lineHeight, UstPanelS::panelWidth - 2 * lineMargin, lineHeight});
}

Ref<MButton> LandscapeFriendRow::addButton(Meaning) {
    const Rectangle& place = buttonPlaces[buttons++];
    const auto button = make<MButtonBlue>(place.width, place.height);
    placeButton(button, place);
    return button;
}
