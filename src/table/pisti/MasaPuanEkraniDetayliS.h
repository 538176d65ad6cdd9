#pragma once
#include "table/pisti/MItemRendererPointData.h"
#include "ui/dialogs/MovablePaper.h"

class PistiDeal;

/** The score sheet: a row for each deal of the game, the running one included, and the totals of both sides.
 */
class MasaPuanEkraniDetayliS : public MovablePaper {
public:
    /** Fits itself into that room, within limits. */
    void resizeNow(double width, double height);
    enum class Shown { withRunningDeal, finishedDealsOnly };
    void updateValues(Shown shown = Shown::withRunningDeal);

protected:
    void initialize() override;

private:
    using Row = Ref<MItemRendererPointData>;
    MItemRendererPointData::Values pointsOf(const PistiDeal& deal, std::size_t number,
                                            int playerAmount) const;
    Row addRow(MItemRendererPointData::RowType type);
    double rowWidth() const;

    Ref<ScrollContainer> scrollContainer;
    Row headerRow, totalRow;
    std::vector<Row> pointRows;
};
