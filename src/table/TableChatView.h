#pragma once
#include "facades/Vocabulary.h"

class MasaChatAlaniS;
class MButton;
class MTextArea;

/** One look of the table's chat: LandscapeChat or PistiChat. The chat itself decides what is sent and shown.
 */
class TableChatView : public Control {
public:
    explicit TableChatView(MasaChatAlaniS& chat) : chat(chat) {}

    const Ref<MTextArea>& log() const { return textContainer; }
    const Ref<TextInput>& input() const { return textInput; }

    /** Takes the width, and gets as high as it needs to be; on landscape screens that is all there is. */
    void resizeNow(double width, double maximumHeight, double spacing);
    virtual void setTexts() {}
    virtual void setMayWrite(bool) {}
    /** What lies over the chat goes with it. */
    virtual void closed() {}

    // Room on upright screens
    virtual void resetTextHeight() {}
    virtual void halveTextHeight() {}
    virtual void keepTextHeight() {}
    virtual void showRevealButton() {}

protected:
    /** First of all: the ground, the log on it, and the line to write in. */
    void addWriting(const Ref<Node>& picture, const Ref<TextInput>& line);
    void addSendButton(const Ref<MButton>& button);
    virtual void place(double maximumHeight, double spacing) = 0;

    /** Design units, at the left. */
    static constexpr double padding = 25;

    MasaChatAlaniS& chat;
    Ref<Node> ground;
    Ref<MTextArea> textContainer;
    Ref<TextInput> textInput;
    Ref<MButton> textSendButton;
};
