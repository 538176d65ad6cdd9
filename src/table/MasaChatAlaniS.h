#pragma once
#include <string>
#include <vector>

#include "facades/Vocabulary.h"

class EmojiPanel;
class MButton;
class MTextArea;

/**
 * The chat of the table: what was said and what happened, the line to write in, and the prepared messages.
 * Our own words show when the server sends them back to everybody. On upright screens it lies below the table
 * and may shrink or hide; on landscape screens it slides over the table's left side. Its controls are made
 * and placed in MasaChatAlaniSLayout.
 */
class MasaChatAlaniS : public Control {
public:
    /** Sent when the chat wants more or less room. */
    static constexpr std::string_view eventResizeRequest = "ResizeCallToParent";
    /** When a press elsewhere last closed it: a button under that press must not open it again. */
    static inline double lastOutsideClickDisappearTime = 0;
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
    /** We may write only when the table and our own settings allow it. */
    void updateTextinputEnableStatusAccordingToCurrentTable();

    /** The width and, on landscape screens, the height in pixels; the spacing in design units. */
    void resizeNow(double width, double maximumHeight, double spacing);

    // Room on upright screens

    /** There is too little room: only the reveal button shows, unless the player has pressed it. */
    bool chatZoneShouldBeInvisible = false, forceToBecomeVisible = false;
    void resetChatContainerSize();
    void decreaseChatContainerSize();
    void saveHeightAsOrientationDefault() { textContainerHeightOrientationDefault = textContainerHeight; }
    void activateRevealButtonsIfNeeded();
    double getHeightRemovedRevealButtonHeight() const { return height(); }

protected:
    void initialize() override;

private:
    /** For the scale of the moment. */
    void addControls();
    void rebuildControls();
    void addWriting();
    void addPreparedMessages();
    void addEmojiButton();
    void addSizeButtons();
    struct IconButton {
        Ref<MButton> button;
        Ref<Image> icon;
    };
    IconButton addIconButton(const Ref<MButton>& button, const engine::TextureRef& picture);
    IconButton addSmallButton(const engine::TextureRef& picture);
    void placeUpright(double spacing);
    void placeLandscape(double maximumHeight, double spacing);
    void setTexts();

    void inputEnterEvent();
    void mouse_click(Event& press);
    void emojiButton_click();
    void textUpButton_click();
    void revealButton_click();
    void setTextContainerHeight(double height);

    Ref<Image> bgImage;
    Ref<MTextArea> textContainer;
    /** Holds all that follows. */
    Ref<Container> controls;
    double builtScale = 0;
    Ref<TextInput> textInput;
    Ref<MButton> textSendButton;

    // Landscape; each prepared message has its code in myAddOnData.
    std::vector<Ref<MButton>> preparedButtons;
    Ref<MButton> textButtonDisable, emojiButton;
    Ref<EmojiPanel> emojiPanel;

    // Upright
    IconButton textUp, reveal;
    /** Design units. */
    static constexpr double textContainerMinimumHeight = 40, textContainerHeightInitial = 80,
                            textContainerMaximumHeight = 160;
    double textContainerHeight = textContainerHeightInitial;
    double textContainerHeightOrientationDefault = textContainerHeightInitial;
};
