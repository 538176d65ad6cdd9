#pragma once
#include "table/pisti/TableBox.h"

/** The points of the running deal, half of the players at each side of the table; on a narrow one the totals.
 */
class MasaPuanDurumPaneli : public TableBox {
public:
    enum class Placement { leftPanelPlacement, rightPanelPlacement };
    explicit MasaPuanDurumPaneli(Placement placement) : panelPlacement(placement) {}

    static constexpr int asBefore = -1;
    void resizeNow(PanelSize size, int playerAmount = asBefore);
    void updateValues();

private:
    const Placement panelPlacement;
    std::optional<PanelSize> currentPanelSize;
    int adjustedForPlayerAmount = asBefore;
};
