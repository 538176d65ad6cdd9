#pragma once
#include "facades/Vocabulary.h"
#include "ui/lists/MItemRendererProperties.h"

class KisiResimGostericiS;
class Player;

/** One cell of a data grid: a text or a face. Touches go to the row below it. */
class MItemRenderer : public ListRow {
public:
    MItemRenderer(GridColumns columns, std::size_t column);

    static Ref<Label> getRowLabel();
    /** The rows of all grids; the padding makes no difference. */
    static double calculateRowHeight(double paddingY);

protected:
    void initialize() override;
    void commitData() override;

private:
    const MItemRendererProperties& column() const { return columns->at(columnIndex); }
    std::string cellText() const;
    /** Signs before a player's name; gives the room that they take. */
    double showStatusIcons(const Player* player);

    GridColumns columns;
    std::size_t columnIndex;
    Ref<Label> label;
    Ref<KisiResimGostericiS> face;
    std::array<Ref<Image>, 3> statusIcons;
};
