#pragma once
#include "facades/Vocabulary.h"
#include "ui/lists/MItemRendererProperties.h"

class KisiResimGostericiS;
class Player;

/** One cell of a data grid, with a text or a player's picture. The MItemBgRenderer behind the cell handles
 * touches. */
class MItemRenderer : public ListRow {
public:
    MItemRenderer(GridColumns columns, std::size_t column);

    static Ref<Label> getRowLabel();
    /** Returns the usual height of a row. `paddingY` has no effect. */
    static double calculateRowHeight(double paddingY);

protected:
    void initialize() override;
    void commitData() override;

private:
    const MItemRendererProperties& column() const { return columns->at(columnIndex); }
    std::string cellText() const;
    /** Shows up to three signs before a player's name. Returns the width that they need. */
    double showStatusIcons(const Player* player);

    GridColumns columns;
    std::size_t columnIndex;
    Ref<Label> label;
    Ref<KisiResimGostericiS> face;
    std::array<Ref<Image>, 3> statusIcons;
};
