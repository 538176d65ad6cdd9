#include "table/rummy/MeldRows.h"

#include "ui/DesignArea.h"

namespace {
constexpr double middle = designWidth / 2, asideOfTwo = 320;
constexpr double gap = 10, rowGap = 5;
}  // namespace

MeldRows::MeldRows(const std::vector<int>& melds) {
    const auto widthOf = [](int cards) { return card.width + (cards - 1) * step; };
    const auto stand = [&](double centre, double width) {
        places.push_back({{centre - width / 2, -(count - 1) * (card.height + rowGap)}, width});
    };
    if (melds.size() == 1) {
        stand(middle, widthOf(melds[0]));
    } else if (melds.size() == 2) {
        stand(middle - asideOfTwo, widthOf(melds[0]));
        stand(middle + asideOfTwo, widthOf(melds[1]));
    } else {
        for (const int cards : melds) {
            const double width = widthOf(cards);
            if (end + width > right && end > left) {
                end = left;
                ++count;
            }
            stand(end + width / 2, width);
            end += width + gap;
        }
    }
    const double top = (count > 1 ? lowerFoot : foot) - card.height;
    for (Place& place : places) place.first.y += top;
}
