#include "table/ChatCalloutS.h"

#include "facades/Start.h"
#include "ui/DesignArea.h"
#include "ui/Emoji.h"
#include "ui/MStaticPlumo.h"

namespace {

constexpr double secondsShown = 10;

constexpr double bubbleAlpha = 0.8;
/** The colour of an opaque layer behind the bubble. The bubble is slightly transparent. Without this layer,
 * the seat's name would be visible through the message. */
constexpr Color groundTint = 0x182848;

// All lengths below are in design units.

struct Form {
    Size smallest;
    double textSize;
    /** Longer texts are wrapped. Otherwise the bubble would cover the tiles between the seats. */
    double widestText;
    Paddings aroundText;
    /** The distance between the bubble and the screen's edge. */
    double edge;
};
constexpr Form landscape{{146, 54}, 22, 400, {.left = 24, .top = 10, .right = 18, .bottom = 14}, 0};
constexpr Form upright{{0, 30}, 14, 240, {5, 5, 5, 5}, 15};
const Form& form() { return Start::isPisti ? upright : landscape; }

constexpr double desiredEmojiWidth = 70;
/** Okey's badges begin with the player's face. Bubbles at the left and in the middle are moved to the right
 * by this distance, so that they don't cover the face. */
constexpr double besideFace = 37;
// Widths of the strips that the seats occupy at the left and right edges of the screen. A
// bubble is centred in its strip.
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
    const double textSize = form().textSize;
    chatText = labelcontainer->add(
        Start::isPisti
            ? MStaticPlumo::getArialLabel({.size = textSize, .align = TextAlign::center, .wordWrap = true})
            : MStaticPlumo::getShadowedLabel(
                  {.size = textSize, .align = TextAlign::center, .wordWrap = true}));
    stage()->on(Event::resize, this, &ChatCalloutS::place);
    showText(lastShownTextMessage, lastShownTextMessageSeatID, lastShownEmojiId);
}

void ChatCalloutS::showText(const std::string& text, int seat, int emojiCode) {
    lastShownTextMessage = text;
    lastShownTextMessageSeatID = seat;
    lastShownEmojiId = emojiCode;
    if (!labelcontainer) return;  // initialize() shows the text later

    labelcontainer->setVisible(!text.empty());
    if (!text.empty()) MStaticPlumo::setTextToLabel(chatText, text);
    if (emoji) emoji->dispose();
    if (emojiCode != noEmoji) {
        emoji = add(make<Emoji>(emojiCode - Emoji::startIndex, desiredEmojiWidth));
        // The emoji is centred on the seat, as texts are.
        emoji->setY((form().smallest.height - desiredEmojiWidth) / 2);
    }
    fitBubble();
    place();
}

void ChatCalloutS::fitBubble() {
    const auto& [smallest, textSize, widestText, around, edge] = form();
    chatText->measureAgain();
    if (chatText->width() > widestText) chatText->setWidth(widestText);

    const Size size{std::max(chatText->textSize().width + around.across(), smallest.width),
                    std::max(chatText->height() + around.down(), smallest.height)};
    const double middle = (size.width + around.left - around.right) / 2;
    chatText->moveTo({std::round(middle - chatText->width() / 2), around.top});
    for (const Ref<Node>& part : {Ref<Node>(ground), Ref<Node>(skin), Ref<Node>(labelcontainer)})
        part->resizeTo(size);

    // This control always has the height of a bubble with one line. A higher bubble extends equally far above
    // and below the control, so that its middle stays at the middle of the seat.
    resizeTo({emoji ? emoji->width() : size.width, smallest.height});
    labelcontainer->setY(std::round((height() - size.height) / 2));
}

double ChatCalloutS::wishedCentre() const {
    if (Start::is101) return centerX;
    const double screenWidth = stage()->width();
    const double atSide = form().edge + sideWidth / 2;
    double onScreen = alignWith == Side::left    ? atSide
                      : alignWith == Side::right ? screenWidth - atSide
                                                 : screenWidth / 2;
    if (Start::isOkey && alignWith != Side::right) onScreen += besideFace;
    return fromLeft(onScreen);
}

void ChatCalloutS::place() {
    if (!isOnStage()) return;
    const double edge = form().edge, left = fromLeft(edge);
    const double right = left + stage()->width() - 2 * edge;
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
