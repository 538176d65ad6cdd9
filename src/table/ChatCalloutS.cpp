#include "table/ChatCalloutS.h"

#include "facades/Start.h"
#include "ui/Emoji.h"
#include "ui/MStaticPlumo.h"

namespace {

constexpr double secondsShown = 10;

// Design units
constexpr Size smallestBubble{146, 54};
constexpr double bubbleAlpha = 0.8;
/** Behind the bubble, or the seat's name would show through the message. */
constexpr Color groundTint = 0x182848;
constexpr double textSize = 22, textTop = 10, textPadding = 5;
constexpr double roundEnds = 10;
constexpr double uprightTextSize = 14, uprightEdge = 15;
constexpr double desiredEmojiWidth = 70;
// Strips at the sides, as wide as the seats there reach into the table
constexpr double sideOfOkey = 450, sideOfCards = 326, sideOfCardsInGame = 146, sideOfUpright = 100;

Ref<Scale9Image> newSkin() {
    return Start::isPisti ? MStaticPlumo::getBackgroundPopupSkin() : MStaticPlumo::getOkeyBluePopupSkin();
}

double usualSide() { return Start::isPisti ? sideOfUpright : Start::isOkey ? sideOfOkey : sideOfCards; }

}  // namespace

void ChatCalloutS::initialize() {
    setTouchable(false);
    setVisible(false);
    if (sideWidth == 0) sideWidth = usualSide();

    labelcontainer = add(make<Control>());
    ground = labelcontainer->add(newSkin());
    ground->setColor(groundTint);
    skin = labelcontainer->add(newSkin());
    skin->setAlpha(bubbleAlpha);
    chatText = labelcontainer->add(
        Start::isPisti ? MStaticPlumo::getArialLabel(Start::sV(uprightTextSize), engine::white)
                       : MStaticPlumo::getUbuntuLabel(Start::sV(textSize), engine::white, TextAlign::center,
                                                      0, false, true));
    const double padding = Start::sV(textPadding);
    chatText->setPaddings(Start::isPisti ? Paddings::all(padding) : Paddings{padding, 0, padding, 0});
    stage()->on(Event::resize, this, &ChatCalloutS::place);
    showText(lastShownTextMessage, lastShownTextMessageSeatID, lastShownEmojiId);
}

void ChatCalloutS::showText(const std::string& text, int seat, int emojiCode) {
    lastShownTextMessage = text;
    lastShownTextMessageSeatID = seat;
    lastShownEmojiId = emojiCode;
    if (!labelcontainer) return;  // the build step shows it

    labelcontainer->setVisible(!text.empty());
    if (!text.empty()) MStaticPlumo::setTextToLabel(chatText, text);
    if (emoji) emoji->dispose();
    if (emojiCode != noEmoji) {
        const double width = Start::sV(desiredEmojiWidth);
        emoji = add(make<Emoji>(emojiCode - Emoji::startIndex, width));
        emoji->setY((Start::sV(smallestBubble.height) - width) / 2);  // over the seat's middle, as the texts
    }
    fitBubble();
    place();
}

void ChatCalloutS::fitBubble() {
    Size size{chatText->width(), chatText->height()};
    if (!Start::isPisti) {
        size.width = std::max(size.width + 2 * Start::sV(roundEnds), Start::sV(smallestBubble.width));
        size.height = Start::sV(smallestBubble.height);
        chatText->moveTo({std::round((size.width - chatText->width()) / 2), Start::sV(textTop)});
    }
    for (const Ref<Node>& part : {Ref<Node>(ground), Ref<Node>(skin), Ref<Node>(labelcontainer)})
        part->resizeTo(size);
    resizeTo({emoji ? emoji->width() : size.width, size.height});
}

double ChatCalloutS::wishedCentre() const {
    if (Start::is101) return centerX;
    const double screenWidth = stage()->width(), edge = Start::isPisti ? Start::sV(uprightEdge) : 0;
    const double atSide = edge + Start::sV(sideWidth) / 2;
    const double onScreen = alignWith == Side::left    ? atSide
                            : alignWith == Side::right ? screenWidth - atSide
                                                       : screenWidth / 2;
    return Start::isPisti ? onScreen : onScreen - Start::paddingWidth;
}

void ChatCalloutS::place() {
    if (!isOnStage()) return;
    // The landscape tables stand right of the screen's edge by the side margin.
    const double edge = Start::isPisti ? Start::sV(uprightEdge) : 0;
    const double left = edge - (Start::isPisti ? 0 : Start::paddingWidth);
    const double right = left + stage()->width() - 2 * edge;
    // The beginning of a text that is wider than the screen can be read.
    setX(std::round(std::max(left, std::min(wishedCentre() - width() / 2, right - width()))));
}

void ChatCalloutS::becomeVisibleAndStartTimer() {
    setVisible(true);
    invisibilityCall.cancel();
    invisibilityCall = after(this, secondsShown, [this] { becomeInvisible(); });
}

void ChatCalloutS::setCenterX(double x) {
    centerX = x;
    place();
}

void ChatCalloutS::repositionXifNeeded(bool isGameRunning) {
    if (!Start::isGin && !Start::isRummy) return;
    sideWidth = isGameRunning ? sideOfCardsInGame : sideOfCards;
    place();
}
