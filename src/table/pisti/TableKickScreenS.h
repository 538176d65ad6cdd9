#pragma once
#include <array>

#include "table/pisti/HostScreen.h"

class KisiGostericiS;
class MButton;

/** Pişti: the host sends somebody away from the table before the game. */
class TableKickScreenS : public HostScreen {
public:
    void resizeNow(double width, double height) override;
    void enteringScreen() override { refreshKisiGostericiler(); }
    void refreshKisiGostericiler() override;

protected:
    void initialize() override;

private:
    static constexpr std::size_t places = 3;

    /** The seat that stands left, in the middle or right; -1 for none at a table of two. */
    static int seatOf(std::size_t place);
    static void sendKickRequestToServer(std::size_t place);

    /** The table, in the room that is left below. */
    Ref<Image> mat;
    std::array<Ref<KisiGostericiS>, places> badges;
    std::array<Ref<MButton>, places> kickButtons;
    /** Whom they send away. */
    std::array<int, places> shownPlayers{};
    Ref<MButton> cancelButton;
};
