#include "table/pisti/MItemRendererPointData.h"

#include "assets/Assets.h"
#include "ui/MStaticPlumo.h"
#include "ui/screens/PistiSurfaces.h"

namespace {
// Design units
constexpr double rowHeight = 25, textTop = 2, leftColumnWidth = 30, leftTextMargin = 6, textSize = 14;
constexpr double lineWidth = 1;
}  // namespace

MItemRendererPointData::MItemRendererPointData(RowType type) : rowType(type) {
    setHeight(rowHeight);
    const bool isPoint = rowType == RowType::point;
    wholeGround = add(isPoint ? makePaper() : MStaticPlumo::getFlatImage(Assets::ubea_light));
    leftGround = add(MStaticPlumo::getFlatImage(Assets::ubea_light));
    leftGround->setVisible(isPoint);
    teamLine = add(makePaperLine());
    const auto addLabel = [&](TextAlign align) {
        const auto label = add(MStaticPlumo::getTimesLabel(
            {.size = textSize, .color = engine::black, .align = align, .isBold = !isPoint}));
        label->setEllipsis(true);
        label->setY(textTop);
        return label;
    };
    // The word "Total" may be wider than its column, so this label is never cut off.
    labelLeft = addLabel(TextAlign::left);
    labelLeft->setEllipsis(false);
    labelLeft->setX(leftTextMargin);
    for (auto& label : labels) label = addLabel(TextAlign::center);
}

void MItemRendererPointData::setData(const std::string& left, const Values& values, std::size_t columns) {
    labelLeft->setText(left);
    for (std::size_t column = 0; column < labels.size(); ++column) labels[column]->setText(values[column]);
    columnAmount = columns;
    place();
}

void MItemRendererPointData::resize(double rowWidth) {
    setWidth(rowWidth);
    place();
}

void MItemRendererPointData::place() {
    const double room = std::max(0.0, width() - leftColumnWidth), share = room / double(columnAmount);
    wholeGround->resizeTo({width(), rowHeight});
    leftGround->resizeTo({leftColumnWidth, rowHeight});
    teamLine->resizeTo({lineWidth, rowHeight});
    teamLine->setX(std::round(leftColumnWidth + room / 2));
    for (std::size_t column = 0; column < labels.size(); ++column) {
        labels[column]->setVisible(column < columnAmount);
        labels[column]->setX(leftColumnWidth + double(column) * share);
        labels[column]->setWidth(share);
    }
}
