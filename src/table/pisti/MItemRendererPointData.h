#pragma once
#include <array>
#include <string>

#include "facades/Vocabulary.h"

/**
 * A row of the score sheet. It contains the players' names, the points of one deal, or the totals of both
 * teams. The first column shows the number of the deal.
 */
class MItemRendererPointData : public Control {
public:
    enum class RowType { header, point, total };
    using Values = std::array<std::string, 4>;

    explicit MItemRendererPointData(RowType type);
    void setData(const std::string& left, const Values& values, std::size_t columns);
    void resize(double width);

private:
    void place();

    const RowType rowType;
    Ref<Image> wholeGround, leftGround, teamLine;
    Ref<Label> labelLeft;
    std::array<Ref<Label>, 4> labels;
    std::size_t columnAmount = 2;
};
