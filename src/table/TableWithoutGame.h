#pragma once
#include "table/LandscapeTableZone.h"

class ValueBox;

/** A landscape table whose game isn't built yet: who sits there, the stake, and the ways to chat and out. */
class TableWithoutGame : public LandscapeTableZone {
public:
    void tournamentStatusPanelRefreshed() override { changeMiddleText(); }

protected:
    void initialize() override;
    void refreshTopLeftArea() override;
    void clearTable() override {}
    void changeMiddleText(bool delayed = false) override;

private:
    /** What hangs on the window's edges. */
    void placeAll();

    Ref<ValueBox> stake;
    Ref<MButton> menuButton, chatButton;
};
