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
constexpr double roundEnds = 16, aboveAndBelow = 24;
constexpr double tail = 6;  // at the left
constexpr double uprightTextSize = 14, uprightEdge = 15;
/** Longer texts take several lines, or they would lie over the tiles between the seats. */
constexpr double widestText = 400, widestUprightText = 240;
constexpr double desiredEmojiWidth = 70;
/** Okey's badges begin with the face. The strip at the right leaves it free, the others need a step aside. */
constexpr double besideFace = 37;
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
        Start::isPisti
            ? MStaticPlumo::getArialLabel(Start::sV(uprightTextSize), engine::white, TextAlign::none, 0, true)
            : MStaticPlumo::getUbuntuLabel(Start::sV(textSize), engine::white, TextAlign::center, 0, true,
                                           true));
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

void ChatCalloutS::fitText() {
    const double widest = Start::sV(Start::isPisti ? widestUprightText : widestText);
    chatText->measureAgain();
    if (chatText->width() > widest) chatText->setWidth(widest);
}

void ChatCalloutS::fitBubble() {
    fitText();
    Size size{chatText->width(), chatText->height()};
    double heightAtSeat = size.height;
    if (!Start::isPisti) {
        const double longestLine = chatText->textSize().width + 2 * Start::sV(textPadding + roundEnds);
        size.width = std::max(longestLine, Start::sV(smallestBubble.width));
        heightAtSeat = Start::sV(smallestBubble.height);
        size.height = std::max(size.height + Start::sV(aboveAndBelow), heightAtSeat);
        chatText->moveTo(
            {std::round((size.width + Start::sV(tail) - chatText->width()) / 2), Start::sV(textTop)});
    }
    for (const Ref<Node>& part : {Ref<Node>(ground), Ref<Node>(skin), Ref<Node>(labelcontainer)})
        part->resizeTo(size);
    // More lines reach as far above the seat as below it.
    labelcontainer->setY(std::round((heightAtSeat - size.height) / 2));
    resizeTo({emoji ? emoji->width() : size.width, heightAtSeat});
}

double ChatCalloutS::wishedCentre() const {
    if (Start::is101) return centerX;
    const double screenWidth = stage()->width(), edge = Start::isPisti ? Start::sV(uprightEdge) : 0;
    const double atSide = edge + Start::sV(sideWidth) / 2;
    double onScreen = alignWith == Side::left    ? atSide
                      : alignWith == Side::right ? screenWidth - atSide
                                                 : screenWidth / 2;
    if (Start::isOkey && alignWith != Side::right) onScreen += Start::sV(besideFace);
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
