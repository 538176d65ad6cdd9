#pragma once
#include "table/pisti/TableBox.h"

/**
 * Shows the points of the running deal. There is a panel on each side of the table, and each shows half of
 * the players. A narrow table has only one panel, with the totals of both teams.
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
