#pragma once
#include "ui/Emoji.h"

/** Where players choose an emoji to send. */
class EmojiPanel : public Control {
public:
    static constexpr int emojiStartIndex = Emoji::startIndex;
    static constexpr int emojiCount = 28;
    static bool isValidEmojiId(int id) { return id >= emojiStartIndex && id < emojiStartIndex + emojiCount; }
};
