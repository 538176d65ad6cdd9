#pragma once
#include "table/pisti/TableBox.h"

/** How many points end the game; only where the table is wide enough. */
class MasaEndingPointPanel : public TableBox {
public:
    void refreshEndingPoint();

protected:
    void initialize() override;
};
