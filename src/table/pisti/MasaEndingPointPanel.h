#pragma once
#include "table/pisti/TableBox.h"

/** Shows how many points end the game. The panel is visible only if the table is wide enough. */
class MasaEndingPointPanel : public TableBox {
public:
    void refreshEndingPoint();

protected:
    void initialize() override;
};
