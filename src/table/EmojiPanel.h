#pragma once
#include "ui/Emoji.h"

/** Where players choose an emoji to send: one tap sends it. It lies over the table's chat. */
class EmojiPanel : public Control {
public:
    /** An emoji's code is its number from here on; prepared messages have the codes below. */
    static constexpr int emojiStartIndex = Emoji::startIndex;
    static constexpr int emojiCount = 28;
    static constexpr bool isValidEmojiId(int code) {
        return code >= emojiStartIndex && code < emojiStartIndex + emojiCount;
    }

    explicit EmojiPanel(Size size) { resizeTo(size); }

protected:
    void initialize() override;

private:
    void addGround();
    void addEmoji(int number);
};
