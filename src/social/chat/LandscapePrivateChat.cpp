#include "social/chat/LandscapePrivateChat.h"

#include "texts/Storage.h"
#include "ui/DesignUnits.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/buttons/VArezaControlMovable.h"
#include "ui/players/KisiResimGostericiS.h"

namespace {

// Sizes and places in design units. The places are measured from the window's top left corner.
constexpr Size windowSize{684, 453.5};
constexpr Rectangle handlePlace{80, 0, 600, 80};
constexpr Rectangle avatarPlace{37, 33, 70, 70}, framePlace{30, 26, 83, 83};
constexpr FittedText::Place namePlace{126, 69, 170};
/** The area for the messages. Seven lines fit into it. */
constexpr Rectangle logPlace{45, 122, 360, 225};
constexpr Rectangle inputPlace{31, 364, 385, 60}, sendPlace{437, 364, 220, 60};
constexpr Rectangle friendPlace{437, 124, 220, 60}, blockPlace{437, 196, 220, 60},
    reportPlace{437, 268, 220, 60};
constexpr Rectangle minimizePlace{527, 36, 60, 60}, closePlace{597, 36, 60, 60};
constexpr double blackness = 0.75;
/** MButton enlarges texts in the landscape games: 14 is shown as 24. */
constexpr int relationFontSize = 14;

}  // namespace

LandscapePrivateChat::LandscapePrivateChat() { resizeTo(windowSize); }

void LandscapePrivateChat::initialize() {
    addPicture(*this, Assets::privateChatPanel, {0, 0, windowSize.width, windowSize.height});
    handle = placed(add(make<VArezaControlMovable>()), handlePlace);

    addAvatar(avatarPlace);
    avatar->addBlackBackground(blackness);
    avatar->addRoundishMask(KisiResimGostericiS::octagon);
    addPicture(*this, Assets::mprofileImgFrame, framePlace);
    name = FittedText(*this, namePlace, {.sizes = {24, 17}, .align = TextAlign::left});

    addLog(logPlace);
    textInput = add(MStaticPlumo::getTextInput(inputPlace.width, inputPlace.height));
    textInput->moveTo(inputPlace.corner());
    sendButton = addButton<MButtonGreen>(sendPlace);

    friendButton = addButton<MButtonBlue>(friendPlace, relationFontSize);
    blockButton = addButton<MButtonRed>(blockPlace, relationFontSize);
    reportButton = addButton<MButtonRed>(reportPlace, relationFontSize);
    minimizeButton = addButton<MButtonMinimize>(minimizePlace);
    closeButton = addButton<MButtonClose>(closePlace);
}

void LandscapePrivateChat::setTexts() {
    PrivateChatView::setTexts();
    sendButton->setText(Storage::getValue("Send"));
}
