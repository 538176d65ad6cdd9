#pragma once
#include "facades/Vocabulary.h"

class MasaChatAlaniS;
class MButton;
class MTextArea;

/** Draws the table's chat. LandscapeChat is the version for the landscape games, and PistiChat the one for
 * Pişti. MasaChatAlaniS decides which messages are sent and shown. */
class TableChatView : public Control {
public:
    explicit TableChatView(MasaChatAlaniS& chat) : chat(chat) {}

    const Ref<MTextArea>& log() const { return textContainer; }
    const Ref<TextInput>& input() const { return textInput; }

    /** Gives the chat this width.
     * A landscape chat fills `maximumHeight`; the height of Pişti's chat depends on its log. */
    void resizeNow(double width, double maximumHeight, double spacing);
    virtual void setTexts() {}
    virtual void setMayWrite(bool) {}
    /** Called when the chat is hidden. Panels that are open over the chat are then closed, too. */
    virtual void closed() {}

    // Only for upright screens, where the height of the chat can change
    virtual void resetTextHeight() {}
    virtual void halveTextHeight() {}
    virtual void keepTextHeight() {}
    virtual void showRevealButton() {}

protected:
    /** Adds the background picture, the log and the input line. Call this first, because the other parts
     * have to be drawn in front of the background. */
    void addWriting(const Ref<Node>& picture, const Ref<TextInput>& line);
    void addSendButton(const Ref<MButton>& button);
    virtual void place(double maximumHeight, double spacing) = 0;

    /** The space at the left edge of the chat, in design units. */
    static constexpr double padding = 25;

    MasaChatAlaniS& chat;
    Ref<Node> ground;
    Ref<MTextArea> textContainer;
    Ref<TextInput> textInput;
    Ref<MButton> textSendButton;
};
