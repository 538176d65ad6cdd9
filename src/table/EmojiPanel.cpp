#include "table/EmojiPanel.h"

#include "assets/Assets.h"
#include "table/MasaChatAlaniS.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButtonVariants.h"

namespace {
// Design units
constexpr double cellSide = 90, cellStep = 115, gridMargin = 20;
constexpr int cellsInRow = 6;
constexpr double closeSide = 70, closeLeft = 620, closeFromBottom = 20;
constexpr double litAlpha = 0.4;
// The picture behind the emojis has a column for buttons at its right side. The picture is wider than the
// panel, and its right side is cut off, so that players don't see this column. `evenPart` is the share of the
// picture's width that is to the left of the column. `beforeTheEdge` is the share of the panel's width after
// which the picture is cut off.
constexpr double evenPart = 0.64, beforeTheEdge = 0.97;
}  // namespace

void EmojiPanel::initialize() {
    addGround();
    for (int number = 0; number < emojiCount; ++number) addEmoji(number);

    const auto closeButton = add(make<MButton>(closeSide, closeSide));
    closeButton->setName("closeEmojis");
    closeButton->setPictures(Assets::return_up, Assets::return_down);
    closeButton->moveTo({closeLeft, height() - (closeSide + closeFromBottom)});
    closeButton->on(Event::triggered, this, [this] { setVisible(false); });
}

/** Draws the chat's picture as the background of the panel. This picture has a column for buttons at its
 * right side, which is cut off here. */
void EmojiPanel::addGround() {
    const auto ground = add(make<Container>());
    ground->add(make<Image>(getTex(Assets::chatPanel)))->resizeTo({std::ceil(width() / evenPart), height()});
    ground->setClip(Rectangle{0, 0, std::floor(width() * beforeTheEdge), height()});
}

void EmojiPanel::addEmoji(int number) {
    const Point place{gridMargin + cellStep * (number % cellsInRow),
                      gridMargin + cellStep * (number / cellsInRow)};
    add(make<Emoji>(number, cellSide))->moveTo(place);

    const auto button = add(make<MButton>(cellSide, cellSide));
    button->setName("emoji-" + std::to_string(number));
    button->setBackground(MStaticPlumo::getFlatImage(Assets::bg_white));
    button->setAlphaBackground(0);
    button->setHighlightedBackground(MStaticPlumo::getFlatImage(Assets::bg_white));
    button->setAlphaHighlightedBackground(litAlpha);
    button->moveTo(place);
    button->on(Event::triggered, this, [this, code = emojiStartIndex + number] {
        setVisible(false);
        MasaChatAlaniS::sendAutomatedChatMessageToServer(code);
    });
}
