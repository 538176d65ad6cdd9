#pragma once
#include <array>

#include "ui/dialogs/MovablePaper.h"

class MButton;

/** The result of a game of Pişti: the winners, and the points of both teams. */
class MasaGameEndingScreenS : public MovablePaper {
public:
    struct Ending {
        /** The points of each seat. */
        std::array<int, 4> points{};
        int winnerTeam = 0;
    };
    /** Writes the result into the screen, but doesn't show the screen yet. */
    void updateValues(const Ending& ending);

    /** The height of the part of the sign that is above the box. */
    static constexpr double signRise = 53;

    /** The button that opens the score sheet. The table connects it to this action. */
    Ref<MButton> yazbozButton;

protected:
    void initialize() override;

private:
    struct Row {
        Ref<Label> status, name, points;
    };
    std::array<Row, 4> rowsBySeat;
    Ref<Image> winnersBand;
    /** A picture with the words "You win" or "You lose". */
    Ref<Image> sign;
    Ref<MButton> closeButton;
};
