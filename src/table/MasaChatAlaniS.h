#pragma once
#include <string>

#include "facades/Vocabulary.h"

class TableChatView;

/**
 * The chat of a table: a log of messages and events, an input line and, on landscape screens, prepared
 * messages. Our own messages appear in the log when the server sends them back to all players. On upright
 * screens the chat is below the table and can shrink or disappear. On landscape screens it slides over the
 * left side of the table. A TableChatView draws the chat.
 */
class MasaChatAlaniS : public Control {
public:
    /** The chat sends this event when it needs more or less room on the screen. */
    static constexpr std::string_view eventResizeRequest = "ResizeCallToParent";
    /** The space between the parts of the chat, in design units. */
    static inline double paddingNormalSizeY = 5;
    /** The length limit of a typed message, in UTF-16 units. */
    static constexpr int longestMessage = 100;

    /** The text of a prepared message in our language, or an empty text for an unknown code. */
    static std::string getAutomatedMessageWithCode(int code);
    /** Sends a typed message to the players at our table. Does nothing if we sit at no table. */
    static void sendChatMessageToServer(const std::string& text);
    /** Sends a prepared message or an emoji to the players at our table.
     * Does nothing if we sit at no table. */
    static void sendAutomatedChatMessageToServer(int code);

    // On landscape screens the top bar is hidden while the chat is visible.
    void makeVisible();
    void makeInvisible();

    /** Adds a line to the log. The line is markup from TableChatStringManager. */
    void addText(const std::string& line);
    void addEmoji(const std::string& sender, int emojiCode);
    void clearText();
    void clearTextInput();
    /** Sends the text in the input line and clears the line. */
    void inputEnterEvent();
    /** Locks the input line if the table's settings or our own don't allow us to write. */
    void updateTextinputEnableStatusAccordingToCurrentTable();

    /** Fits the chat into the screen. Only landscape chats use `maximumHeight`; on upright screens
     * the height depends on the log. */
    void resizeNow(double width, double maximumHeight, double spacing);

    // Only for upright screens, where the height of the chat can change

    /** `chatZoneShouldBeInvisible`: the screen is too low for the chat, so only a button that opens it is
     * visible. `forceToBecomeVisible`: the player has opened the chat with this button. */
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
