#pragma once
#include <string>

#include "facades/Vocabulary.h"

class TableChatView;

/**
 * The chat of the table: what was said and what happened, the line to write in, and the prepared messages.
 * Our own words show when the server sends them back to everybody. On upright screens it lies below the table
 * and may shrink or hide; on landscape screens it slides over the table's left side. What it looks like is a
 * TableChatView.
 */
class MasaChatAlaniS : public Control {
public:
    /** Sent when the chat wants more or less room. */
    static constexpr std::string_view eventResizeRequest = "ResizeCallToParent";
    /** Design units. */
    static inline double paddingNormalSizeY = 5;
    /** In 16-bit units. */
    static constexpr int longestMessage = 100;

    /** The text of a prepared message in our language; empty for a code that has none. */
    static std::string getAutomatedMessageWithCode(int code);
    /** Both do nothing away from a table. */
    static void sendChatMessageToServer(const std::string& text);
    /** A prepared message or an emoji. */
    static void sendAutomatedChatMessageToServer(int code);

    // On landscape screens the bar on top makes room for it.
    void makeVisible();
    void makeInvisible();

    /** A line of markup, as TableChatStringManager builds them. */
    void addText(const std::string& line);
    void addEmoji(const std::string& sender, int emojiCode);
    void clearText();
    void clearTextInput();
    /** Sends what is written. */
    void inputEnterEvent();
    /** We may write only when the table and our own settings allow it. */
    void updateTextinputEnableStatusAccordingToCurrentTable();

    /** The width and, on landscape screens, the height; the spacing in design units. */
    void resizeNow(double width, double maximumHeight, double spacing);

    // Room on upright screens

    /** There is too little room: only the reveal button shows, unless the player has pressed it. */
    bool chatZoneShouldBeInvisible = false, forceToBecomeVisible = false;
    void resetChatContainerSize();
    void decreaseChatContainerSize();
    void saveHeightAsOrientationDefault();
    void activateRevealButtonsIfNeeded();
    double getHeightRemovedRevealButtonHeight() const { return height(); }

protected:
    void initialize() override;

private:
    void setTexts();
    void mouse_click(Event& press);

    Ref<TableChatView> view;
};
