#include "table/pisti/TableBox.h"

#include "ui/MStaticPlumo.h"

namespace {
/** The space on the left and right of a text, in design units. */
constexpr double margin = 3;
constexpr double smallestSize = 10;
/** The vertical middle of the caption and of the value, as a share of the box's height. */
constexpr double captionMiddle = 0.3, valueMiddle = 0.69;
}  // namespace

void TableBox::setLook(const Look& look, std::size_t columnCount) {
    disposeChildren();
    columns.clear();
    resizeTo(look.size);
    ground = add(MStaticPlumo::getPlate(look.ground));
    ground->resizeTo({width(), height()});
    MStaticPlumo::createButtonShadow(ground);
    const double share = width() / double(columnCount);
    for (std::size_t column = 0; column < columnCount; ++column) {
        const double left = double(column) * share + margin, room = share - 2 * margin;
        columns.push_back({addLine(look.captionSize, left, room), addLine(look.valueSize, left, room)});
    }
}

TableBox::Line TableBox::addLine(double size, double left, double width) {
    const auto line =
        add(MStaticPlumo::getTimesLabel({.size = size, .align = TextAlign::center, .isBold = true}));
    line->setEllipsis(true);
    line->setWidth(width);
    line->setX(left);
    return {line, size};
}

void TableBox::write(const std::string& caption, const std::string& value, std::size_t column) {
    if (column >= columns.size()) return;
    const auto show = [this](const Line& line, const std::string& text, double middle) {
        if (line.label->text() == text) return;
        line.label->setText(text);
        MStaticPlumo::shrinkTextToFit(line.label, line.size, smallestSize);
        line.label->setY(std::round(height() * middle - line.label->height() / 2));
    };
    show(columns[column].caption, caption, captionMiddle);
    show(columns[column].value, value, valueMiddle);
}
