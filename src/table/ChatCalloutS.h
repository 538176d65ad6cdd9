#pragma once
#include <string>

#include "facades/Vocabulary.h"

/** What a player says, in a bubble at the seat; it goes by itself. */
class ChatCalloutS : public Control {
public:
    enum class Side { left, center, right };
    static constexpr int nobody = -1, noEmoji = -1;

    explicit ChatCalloutS(Side side) : side(side) {
        setVisible(false);
        setTouchable(false);
    }

    void showText(const std::string& text, int seat = nobody, int emoji = noEmoji) {
        lastShownTextMessage = text, lastShownTextMessageSeatID = seat, lastShownEmojiId = emoji;
    }
    void becomeVisibleAndStartTimer() { setVisible(true); }
    void becomeInvisible() { setVisible(false); }

    std::string lastShownTextMessage;
    int lastShownTextMessageSeatID = nobody;
    int lastShownEmojiId = noEmoji;

protected:
    const Side side;
};
