#pragma once
#include "ui/Emoji.h"

/** A panel over the table's chat in which players choose an emoji. One tap sends the emoji. */
class EmojiPanel : public Control {
public:
    /** The chat code of the first emoji.
     * The other emojis follow, and prepared messages have smaller codes. */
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
