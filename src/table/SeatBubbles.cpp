#include "table/SeatBubbles.h"

#include "facades/Start.h"
#include "model/OurPlayer.h"
#include "model/Player.h"
#include "model/Table.h"

namespace {
constexpr double bubbleHeight = 54;
}

void SeatBubbles::build(Container& zone) {
    using enum ChatCalloutS::Side;
    constexpr std::array sides{left, center, center, right};
    for (std::size_t place = 0; place < bubbles.size(); ++place)
        bubbles[place] = zone.add(make<ChatCalloutS>(sides[place]));
}

void SeatBubbles::placeAt(const std::array<Rectangle, 4>& badges) {
    for (std::size_t place = 0; place < bubbles.size(); ++place) {
        const Rectangle& badge = badges[place];
        bubbles[place]->setY(badge.y + std::round((badge.height - bubbleHeight) / 2));
        bubbles[place]->setCenterX(badge.x + badge.width / 2);
    }
}

void SeatBubbles::show(int seat, const std::string& text, int emoji) {
    const auto table = OurPlayer::activeTable;
    const int place = table ? table->getUIPositionIndexFromSeatIndex(seat) : -1;
    if (place < 0) return;
    const auto& bubble = bubbles[static_cast<std::size_t>(place)];
    bubble->repositionXifNeeded(table->gameStarted);
    bubble->showText(text, seat, emoji);
    bubble->becomeVisibleAndStartTimer();
}

void SeatBubbles::hideAll() {
    for (const auto& bubble : bubbles) bubble->becomeInvisible();
}

void SeatBubbles::setAlpha(double alpha) {
    for (const auto& bubble : bubbles) bubble->setAlpha(alpha);
}

void SeatBubbles::remember() {
    remembered.clear();
    const auto table = OurPlayer::activeTable;
    for (const auto& bubble : bubbles) {
        if (!table || !bubble->isVisible()) continue;
        if (const auto player = table->arrayPlayers[bubble->lastShownTextMessageSeatID])
            remembered.push_back({player, bubble->lastShownTextMessage, bubble->lastShownEmojiId});
    }
}

void SeatBubbles::showRemembered() {
    hideAll();
    const auto table = OurPlayer::activeTable;
    for (const auto& words : std::exchange(remembered, {}))
        if (table)
            show(table->SearchPlayerInTablePlayers(words.player->playerIndex), words.text, words.emoji);
}
