#pragma once
#include <array>

#include "ui/dialogs/MovablePaper.h"

class MButton;

/** Who has won, and with how many points. */
class MasaGameEndingScreenS : public MovablePaper {
public:
    struct Ending {
        /** By seat. */
        std::array<int, 4> points{};
        int winnerTeam = 0;
    };
    /** Without showing it. */
    void updateValues(const Ending& ending);

    /** So far the sign stands out above the box. */
    static constexpr double signRise = 53;

    /** The table gives it its work. */
    Ref<MButton> yazbozButton;

protected:
    void initialize() override;

private:
    struct Row {
        Ref<Label> status, name, points;
    };
    std::array<Row, 4> rowsBySeat;
    Ref<Image> winnersBand;
    /** "You win!", or not. */
    Ref<Image> sign;
    Ref<MButton> closeButton;
};
