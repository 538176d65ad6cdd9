#pragma once
#include "table/pisti/TableBox.h"

/** The clock of the turn. */
class MasaTimePanel : public TableBox {
public:
    void resizeNow(PanelSize size);
    /** The time is up in so many milliseconds. */
    void setTargetTime(double millis);

protected:
    void initialize() override;

private:
    void labelRefresh();

    std::optional<PanelSize> currentPanelSize;
    double targetTime = 0;
};
