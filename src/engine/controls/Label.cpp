#include "engine/controls/Label.h"

#include "engine/drawing/Painter.h"
#include "engine/text/Utf8.h"

namespace engine {

void Label::changed() {
    isArranged = false;
    invalidate();
}

void Label::setText(std::string text) {
    if (text == typed) return;
    typed = std::move(text);
    changed();
}

void Label::setStyle(TextStyle style) {
    if (normalStyle) normalStyle = style;
    show(std::move(style));
}

void Label::show(TextStyle style) {
    if (shownStyle == style) return;
    shownStyle = std::move(style);
    changed();
}

void Label::setColor(Color color) {
    if (color == shownStyle.color) return;
    shownStyle.color = color;
    if (normalStyle) normalStyle->color = color;
    looksChanged();
}

void Label::setTextSize(double size) {
    if (size == shownStyle.size) return;
    shownStyle.size = size;
    if (normalStyle) normalStyle->size = size;
    changed();
}

void Label::setEllipsis(bool value) {
    if (value == hasEllipsis) return;
    hasEllipsis = value;
    changed();
}

void Label::setPaddings(const Paddings& value) {
    if (value == free) return;
    free = value;
    changed();
}

void Label::setMinWidth(double value) {
    if (value == minWidth) return;
    minWidth = value;
    changed();
}

void Label::measureAgain() {
    isWidthSet = isHeightSet = false;
    changed();
}

void Label::sizeSet(Size size) {
    isArranged = false;
    Control::sizeSet(size);
}

void Label::settle() const {
    // First runs the pending layouts of the label's parents, because they may set the width of the label. The
    // lines of the text are then arranged within this width.
    Control::settle();
    arranged();
}

const TextLayout& Label::arranged() const {
    // The text is measured even before the label is on the stage, because panels need the sizes of their
    // texts to place them.
    if (!isArranged) const_cast<Label*>(this)->arrange();
    return layout;
}

void Label::arrange() {
    const TextStyle& look = style();
    const double across = free.across() + 2 * look.gutter();
    const double down = free.down() + 2 * look.gutter();
    const ColoredText text = look.isMarkup ? readMarkup(typed) : ColoredText{toCodePoints(typed), {}};

    TextLayout::Room room{{}, hasEllipsis};
    if (isWidthSet) room.width = std::max(0.0, own.width - across);
    layout.arrange(text, look, room);
    isArranged = true;
    if (!isWidthSet) {
        own.width = std::max(minWidth, layout.size().width + across);
        // The minimum width may be larger than the text. The lines are then aligned within that width.
        if (own.width > layout.size().width + across) layout.alignIn(own.width - across, look.align);
    }
    if (!isHeightSet) own.height = layout.size().height + down;
}

void Label::paint(Painter& painter) {
    const TextStyle& look = style();
    arranged();
    layout.paint(painter, {free.left + look.gutter(), free.top + look.gutter()}, look.color);
    Control::paint(painter);
}

std::string Label::shownText() const {
    return style().isMarkup ? fromCodePoints(readMarkup(typed).characters) : typed;
}

void Label::setInBlockLetters(bool value) {
    if (!normalStyle) normalStyle = shownStyle;
    TextStyle style = *normalStyle;
    if (value) style.family = "Ubuntu", style.isBold = true;
    show(std::move(style));
}

}  // namespace engine
