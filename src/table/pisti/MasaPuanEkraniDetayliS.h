#pragma once
#include "table/pisti/MItemRendererPointData.h"
#include "ui/dialogs/MovablePaper.h"

class PistiDeal;

/**
 * The score sheet. It has a row for each deal, including the running
 * one, and a row with the totals of both teams.
 */
class MasaPuanEkraniDetayliS : public MovablePaper {
public:
    /** Adapts the size of the sheet to the available room, but keeps it between a smallest and a largest
     * size. */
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
