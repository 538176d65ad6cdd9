#pragma once
#include "engine/controls/EditedText.h"
#include "engine/text/TextLayout.h"
#include "engine/time/Scheduler.h"
#include "engine/tree/Control.h"

namespace engine {

/**
 * A field for text. A tap on the field gives it the focus, and a press elsewhere takes the focus away. While
 * the field has the focus, the stage sends it keys and text. The Enter key sends the event `enter`, or begins
 * a new line if the field may have several.
 */
class TextInput : public Control {
public:
    std::string text() const { return content.text(); }
    /** Sets a text that the program has chosen. The limit of setMaxChars() applies only to text
     * from the player. */
    void setText(std::string_view text);
    /** Sets the hint that is shown while the field is empty. */
    void setPrompt(std::string text);

    /** The style of the text that the player writes. */
    const TextStyle& style() const { return editorStyle; }
    void setEditorStyle(TextStyle style);
    void setPromptStyle(TextStyle style);
    void setPaddings(const Paddings& value);
    void setMultiline(bool value);
    /** If true, the field shows a dot for each letter, and its text can't be copied. */
    void setDisplayAsPassword(bool value);
    /** The greatest length in 16-bit units, or 0 for no limit. Most emoji need two units. */
    void setMaxChars(int units) { content.longest = units; }
    bool isEditable() const { return editable; }
    void setEditable(bool value);
    void setEnabled(bool value) override;

    /** The picture behind the text. It is stretched to the size of the input. */
    void setBackground(const Ref<Node>& picture);
    void setFocusedBackground(const Ref<Node>& picture);

    bool isFocused() const;
    void setFocus();
    void endFocus();
    std::string shownText() const override;

protected:
    void initialize() override;
    void draw() override;
    void paint(Painter& painter) override;
    void leaveStage() override;

private:
    void touched(Event& event);
    void pressedSomewhere(Event& event);
    void focusChanged();
    void keyDown(Event& event);
    void textTyped(Event& event);
    bool use(Key key);
    void moveByLines(int lines);
    void copy();

    void setSkin(Ref<Node>& skin, const Ref<Node>& picture);
    void contentEdited();
    bool canWrite() const { return editable && isEnabled() && isShown(); }
    std::u32string visibleLetters() const;
    Rectangle inside() const;
    const TextStyle& styleInUse() const { return content.letters().empty() ? promptStyle : editorStyle; }
    void scrollToCaret();
    Point textCorner() const;
    Rectangle caretBox() const;

    EditedText content;
    std::string prompt;
    TextStyle editorStyle, promptStyle;
    Paddings free;
    TextLayout layout;
    Point scrolled;
    Ref<Node> background, focusedBackground;
    Running blinking;
    bool editable = true, isMultiline = false, isPassword = false, isCaretLit = false;
};

}  // namespace engine
