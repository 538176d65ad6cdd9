#pragma once
#include "facades/Vocabulary.h"

/** The scrolling texts and emojis of a chat. New lines are added at the bottom. When there are too many
 * lines, the oldest one is removed. */
class MTextArea : public Control {
public:
    static constexpr std::size_t maximumLineAmount = 20;

    void resizeNow(double width, double height);
    /** Adds a line. The text may contain markup for colours, so the caller has to remove "<"
     * from players' texts. */
    void addText(const std::string& text);
    /** Adds a line with a short text and, after it, the emoji of this chat code. */
    void addEmoji(const std::string& text, int emojiCode);
    /** Returns the texts of all lines that have no emoji. */
    std::vector<std::string> getTextsInArray() const;
    /** Returns the height that is needed to show all lines, or 0 if there are none. */
    double heightOfLines() const;
    void scrollToEnd();
    void clearText();

protected:
    void initialize() override;
    void onDispose() override;

private:
    static constexpr int noEmoji = -1;
    struct Line {
        std::string text;
        int emojiCode;
        /** A label or, in a line with an emoji, a group. */
        Ref<Node> node;
    };

    void setLabelWidth(Node& line) const;
    Ref<Label> makeLabel() const;
    void append(const Line& line);
    void makeRoom();
    void dropOldest();

    Ref<ScrollContainer> container;
    /** The lines that are shown, the oldest first. */
    std::vector<Line> lines;
    /** The labels of removed lines, which are used again for new lines. */
    std::vector<Ref<Label>> labelsPool;
};
