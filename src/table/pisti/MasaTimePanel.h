#pragma once
#include "table/pisti/TableBox.h"

/** Shows how many seconds are left of the current turn. */
class MasaTimePanel : public TableBox {
public:
    void resizeNow(PanelSize size);
    /** Sets the time that is left of the turn, in milliseconds. */
    void setTargetTime(double millis);

protected:
    void initialize() override;

private:
    void labelRefresh();

    std::optional<PanelSize> currentPanelSize;
    double targetTime = 0;
};
