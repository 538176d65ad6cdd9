#pragma once
#include <array>

#include "table/pisti/HostScreen.h"

class KisiGostericiS;
class MButton;

/** The screen on which the host of a Pişti table can remove players before the game. */
class TableKickScreenS : public HostScreen {
public:
    void resizeNow(double width, double height) override;
    void enteringScreen() override { refreshKisiGostericiler(); }
    void refreshKisiGostericiler() override;

protected:
    void initialize() override;

private:
    static constexpr std::size_t places = 3;

    /** The seat that is shown on the left (0), in the middle (1) or on the right (2) of this screen, or -1 if
     * that place is empty. A table for two uses only the middle. */
    static int seatOf(std::size_t place);
    static void sendKickRequestToServer(std::size_t place);

    /** A picture of the table, in the free room below the badges. */
    Ref<Image> mat;
    std::array<Ref<KisiGostericiS>, places> badges;
    std::array<Ref<MButton>, places> kickButtons;
    /** The index of the player that each kick button removes, or -1. */
    std::array<int, places> shownPlayers{};
    Ref<MButton> cancelButton;
};
