#include "engine/controls/TextInput.h"

#include "engine/Runtime.h"
#include "engine/drawing/Painter.h"
#include "engine/text/Utf8.h"

namespace engine {
namespace {

constexpr double caretWidth = 2;
constexpr Color chosenColor = 0x3D8BFD;
constexpr double chosenAlpha = 0.4;

void fill(Painter& painter, const Rectangle& box, Color color, double alpha) {
    const Point corners[] = {
        {box.x, box.y}, {box.right(), box.y}, {box.right(), box.bottom()}, {box.x, box.bottom()}};
    painter.shape(corners, color, alpha);
}

/** Returns how far a view has to be scrolled to show the part of the content between `from` and `to`. No
 * blank space appears after the end of the content. */
double scrolledTo(double from, double to, double scrolled, double view, double content) {
    scrolled = std::min(from, std::max(scrolled, to - view));
    return std::clamp(scrolled, 0.0, std::max(0.0, content - view));
}

}  // namespace

void TextInput::setText(std::string_view text) {
    if (text == content.text()) return;
    content.set(text);
    contentEdited();
}

void TextInput::setPrompt(std::string text) {
    prompt = std::move(text);
    invalidate();
}

void TextInput::setEditorStyle(TextStyle style) {
    editorStyle = std::move(style);
    invalidate();
}

void TextInput::setPromptStyle(TextStyle style) {
    promptStyle = std::move(style);
    invalidate();
}

void TextInput::setPaddings(const Paddings& value) {
    free = value;
    invalidate();
}

void TextInput::setMultiline(bool value) {
    isMultiline = content.hasLines = value;
    invalidate();
}

void TextInput::setDisplayAsPassword(bool value) {
    isPassword = value;
    invalidate();
}

void TextInput::setEditable(bool value) {
    editable = value;
    if (!value) endFocus();
}

void TextInput::setEnabled(bool value) {
    Control::setEnabled(value);
    if (!value) endFocus();
}

void TextInput::setSkin(Ref<Node>& skin, const Ref<Node>& picture) {
    if (skin == picture) return;
    if (skin) skin->dispose();
    skin = picture;
    if (skin) {
        addAt(skin, 0);
        skin->setTouchable(false);
    }
    invalidate();
}

void TextInput::setBackground(const Ref<Node>& picture) { setSkin(background, picture); }
void TextInput::setFocusedBackground(const Ref<Node>& picture) { setSkin(focusedBackground, picture); }

std::u32string TextInput::visibleLetters() const {
    if (content.letters().empty()) return toCodePoints(prompt);
    return isPassword ? std::u32string(content.letters().size(), U'•') : content.letters();
}

std::string TextInput::shownText() const { return fromCodePoints(visibleLetters()); }

void TextInput::initialize() {
    on(Event::touched, this, &TextInput::touched);
    on(Event::focusIn, this, &TextInput::focusChanged);
    on(Event::focusOut, this, &TextInput::focusChanged);
    on(Event::keyDown, this, &TextInput::keyDown);
    on(Event::textTyped, this, &TextInput::textTyped);
    stage()->on(Event::pressed, this, &TextInput::pressedSomewhere);
}

Rectangle TextInput::inside() const {
    const double gutter = editorStyle.gutter();
    return {free.left + gutter, free.top + gutter, std::max(0.0, own.width - free.across() - 2 * gutter),
            std::max(0.0, own.height - free.down() - 2 * gutter)};
}

void TextInput::draw() {
    for (const Ref<Node>& skin : {background, focusedBackground})
        if (skin) skin->moveTo({0, 0}), skin->resizeTo(own);
    const bool showsFocus = isFocused() && focusedBackground;
    if (background) background->setVisible(!showsFocus);
    if (focusedBackground) focusedBackground->setVisible(showsFocus);

    TextStyle style = styleInUse();
    style.wordWrap = isMultiline;
    const double width = inside().width;
    layout.arrange({visibleLetters(), {}}, style, {width, false});
    // A line that is too long can be scrolled. It is aligned left, so that its beginning can be reached.
    if (layout.size().width > width) layout.alignIn(width, TextAlign::left);
    scrollToCaret();
}

void TextInput::scrollToCaret() {
    const Rectangle view = inside();
    const Point caret = layout.caretAt(isFocused() && !content.letters().empty() ? content.caret() : 0);
    const double lineHeight = layout.lines().front().box.height;
    scrolled.x = isMultiline ? 0
                             : scrolledTo(caret.x, caret.x + caretWidth, scrolled.x, view.width,
                                          layout.size().width + caretWidth);
    scrolled.y =
        isMultiline ? scrolledTo(caret.y, caret.y + lineHeight, scrolled.y, view.height, layout.size().height)
                    : 0;
}

Point TextInput::textCorner() const {
    const Rectangle view = inside();
    const double spare = isMultiline ? 0 : std::floor((view.height - layout.size().height) / 2);
    return {view.x - scrolled.x, view.y - scrolled.y + spare};
}

Rectangle TextInput::caretBox() const {
    const Point caret = textCorner() + layout.caretAt(content.letters().empty() ? 0 : content.caret());
    const Rectangle view = inside();
    // Blanks at the end of a full line may be outside of the view, but the caret must stay visible.
    return {std::min(caret.x, view.right() - caretWidth), caret.y, caretWidth,
            layout.lines().front().box.height};
}

void TextInput::paint(Painter& painter) {
    Control::paint(painter);
    validate();
    if (layout.lines().empty()) return;
    // In an input of one line, tall letters may reach into the paddings above and below. The text is cut off
    // only at the left and right.
    Rectangle view = inside();
    if (!isMultiline) view = {view.x, 0, view.width, own.height};
    const Painter::Cut cut(painter, view, nullptr);
    const Point corner = textCorner();
    if (content.isAllChosen())
        for (const TextLine& line : layout.lines())
            fill(painter, {corner.x + line.box.x, corner.y + line.box.y, line.box.width, line.box.height},
                 chosenColor, chosenAlpha);
    layout.paint(painter, corner, styleInUse().color);
    if (isCaretLit && isFocused()) fill(painter, caretBox(), editorStyle.color, 1);
}

}  // namespace engine
