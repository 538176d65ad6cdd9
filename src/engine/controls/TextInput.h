#pragma once
#include "engine/controls/EditedText.h"
#include "engine/text/TextLayout.h"
#include "engine/time/Scheduler.h"
#include "engine/tree/Control.h"

namespace engine {

/**
 * A field to write into. The stage gives it keys and text while it has the focus, which a tap on it brings
 * and a press elsewhere ends. One line sends `enter`; several scroll with the caret.
 */
class TextInput : public Control {
public:
    std::string text() const { return content.text(); }
    /** Not cut to the greatest length; what players write is. */
    void setText(std::string_view text);
    /** Shown while nothing is written. */
    void setPrompt(std::string text);

    /** How what is written looks. */
    const TextStyle& style() const { return editorStyle; }
    void setEditorStyle(TextStyle style);
    void setPromptStyle(TextStyle style);
    void setPaddings(const Paddings& value);
    void setMultiline(bool value);
    /** Shows a dot for each letter and copies nothing out. */
    void setDisplayAsPassword(bool value);
    /** In 16-bit units: an emoji counts two. 0 is no limit. */
    void setMaxChars(int units) { content.longest = units; }
    bool isEditable() const { return editable; }
    void setEditable(bool value);
    void setEnabled(bool value) override;

    /** Follow the size of the input. The second is shown while it has the focus, if there is one. */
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
