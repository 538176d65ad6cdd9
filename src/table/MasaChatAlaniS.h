#pragma once
#include <string>

#include "facades/Vocabulary.h"

/** The chat of the table: what was said and what happened, and the line to write in. */
class MasaChatAlaniS : public Control {
public:
    /** Sent when the chat wants more or less room. */
    static constexpr std::string_view eventResizeRequest = "ResizeCallToParent";
    /** When a press elsewhere last closed it: a button under that press must not open it again. */
    static inline double lastOutsideClickDisappearTime = 0;
    /** Design units. */
    static inline double paddingNormalSizeY = 5;

    /** The text of a prepared message; empty for a code that has none. */
    static std::string getAutomatedMessageWithCode(int /*code*/) { return {}; }

    void makeVisible() { setVisible(true); }
    void makeInvisible() { setVisible(false); }

    /** A line of markup, as TableChatStringManager builds them. */
    void addText(const std::string& /*line*/) {}
    void addEmoji(const std::string& /*sender*/, int /*emoji*/) {}
    void clearText() {}
    void clearTextInput() {}
    /** We may write only when the table and our own settings allow it. */
    void updateTextinputEnableStatusAccordingToCurrentTable() {}

    // Room on upright screens

    bool chatZoneShouldBeInvisible = false, forceToBecomeVisible = false;
    /** The width in pixels, the others in design units. */
    void resizeNow(double /*width*/, double /*heightLimit*/, double /*verticalPadding*/) {}
    void resetChatContainerSize() {}
    void decreaseChatContainerSize() {}
    void saveHeightAsOrientationDefault() {}
    void activateRevealButtonsIfNeeded() {}
    double getHeightRemovedRevealButtonHeight() const { return 0; }
};
