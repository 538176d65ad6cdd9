// How a text input reacts to touches, keys and changes of the focus.
#include "engine/Runtime.h"
#include "engine/controls/TextInput.h"

namespace engine {

using Direction = EditedText::Direction;

namespace {
constexpr double blinkSeconds = 0.5;
}

bool TextInput::isFocused() const { return stage() && stage()->focused() == this; }

void TextInput::setFocus() {
    if (canWrite()) stage()->focus(this);
}

void TextInput::endFocus() {
    if (isFocused()) stage()->focus(nullptr);
}

void TextInput::leaveStage() {
    endFocus();
    Control::leaveStage();
}

void TextInput::focusChanged() {
    Window& window = runtime().window();
    blinking.cancel();
    isCaretLit = isFocused();
    if (isCaretLit) {
        window.openKeyboard(stageBox());
        blinking = every(this, blinkSeconds, [this] {
            if (!canWrite()) return endFocus();  // the input or a container around it was hidden
            isCaretLit = !isCaretLit;
            looksChanged();
        });
    } else {
        content.moveTo(content.caret());
        window.closeKeyboard();
    }
    invalidate();
}

void TextInput::pressedSomewhere(Event& event) {
    if (isFocused() && !contains(stage()->nodeAt(event.as<Point>()))) endFocus();
}

void TextInput::touched(Event& event) {
    const Touch* touch = event.touch(this, TouchPhase::ended);
    if (!touch || touch->isCancelled || !canWrite()) return;
    const Point place = stageToLocal(touch->position);
    if (!Rectangle{0, 0, own.width, own.height}.contains(place)) return;
    validate();
    const int letter = content.letters().empty() ? 0 : layout.characterAt(place - textCorner());
    setFocus();
    content.moveTo(letter);
    contentEdited();
}

void TextInput::contentEdited() {
    isCaretLit = isFocused();
    invalidate();
}

void TextInput::textTyped(Event& event) {
    if (!canWrite()) return endFocus();
    content.type(event.as<std::string>());
    contentEdited();
}

void TextInput::keyDown(Event& event) {
    if (!canWrite()) return endFocus();
    if (!use(event.as<KeyPress>().key)) return;
    event.stop();
    contentEdited();
}

bool TextInput::use(Key key) {
    validate();
    // In a line that is written from right to left, as in Arabic, the left arrow key moves the caret to the
    // next letter.
    const bool isRightToLeft =
        !content.letters().empty() && layout.lines()[layout.lineOf(content.caret())].isRightToLeft;
    switch (key) {
        case Key::left:
            content.step(isRightToLeft ? Direction::on : Direction::back);
            return true;
        case Key::right:
            content.step(isRightToLeft ? Direction::back : Direction::on);
            return true;
        case Key::up:
            moveByLines(-1);
            return true;
        case Key::down:
            moveByLines(1);
            return true;
        case Key::start:
            content.moveTo(layout.lines()[layout.lineOf(content.caret())].first);
            return true;
        case Key::end:
            content.moveTo(layout.lines()[layout.lineOf(content.caret())].end);
            return true;
        case Key::backspace:
            content.erase(Direction::back);
            return true;
        case Key::remove:
            content.erase(Direction::on);
            return true;
        case Key::selectAll:
            content.chooseAll();
            return true;
        case Key::copy:
            copy();
            return true;
        case Key::cut:
            copy();
            if (content.isAllChosen() && !isPassword) content.erase(Direction::back);
            return true;
        case Key::paste:
            content.type(runtime().window().clipboard());
            return true;
        case Key::enter:
            if (isMultiline)
                content.type("\n");
            else
                send(Event::enter);
            return true;
        default:
            return false;
    }
}

void TextInput::moveByLines(int lines) {
    if (content.letters().empty()) return;
    const int target = layout.lineOf(content.caret()) + lines;
    if (target < 0 || target >= static_cast<int>(layout.lines().size())) return;
    const double x = layout.caretAt(content.caret()).x;
    content.moveTo(layout.characterAt({x, layout.lines()[target].box.centre().y}));
}

void TextInput::copy() {
    if (content.isAllChosen() && !isPassword) runtime().window().setClipboard(content.text());
}

}  // namespace engine
