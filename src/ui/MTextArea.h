#pragma once
#include "facades/Vocabulary.h"

/** The scrolling log of the chats: texts and emojis, the newest at the bottom, the oldest dropped. */
class MTextArea : public Control {
public:
    static constexpr std::size_t maximumLineAmount = 20;

    void resizeNow(double width, double height);
    /** Markup of our own colours lines; players' texts come without "<". */
    void addText(const std::string& text);
    /** A short text with the emoji of that chat code behind it. */
    void addEmoji(const std::string& text, int emojiCode);
    /** The texts, without the emoji lines. */
    std::vector<std::string> getTextsInArray() const;
    /** As high as it needs to be to show every line, or 0 without lines. */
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
        /** A label, or with an emoji a group. */
        Ref<Node> node;
    };

    void setLabelWidth(Node& line) const;
    Ref<Label> makeLabel() const;
    void append(const Line& line);
    void makeRoom();
    void dropOldest();

    Ref<ScrollContainer> container;
    /** The oldest first. */
    std::vector<Line> lines;
    /** Of dropped lines, to be used again. */
    std::vector<Ref<Label>> labelsPool;
};
