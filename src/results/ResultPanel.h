#pragma once
#include "results/GameResult.h"
#include "results/ResultRow.h"

/**
 * The base of the result panels of Okey and 101. It has a title, a row for each player, a button that closes
 * the panel, and in the corner a button that leaves the table.
 */
class ResultPanel : public GameResult {
protected:
    void initialize() override;

    enum class Mood { won, other };
    void addTitle(const engine::TextureRef& picture, Mood mood, double scale = 1);
    /** Adds a row below the previous one. Call `makeRoomForRows` first. */
    Ref<ResultRow> addRow(const std::shared_ptr<Player>& player, const Earnings& earnings);
    enum class Rows { aboveHand, withoutHand };
    /** Computes the places of the rows. Fewer than four rows are centred. In a team game, there is a small
     * gap between the teams. */
    void makeRoomForRows(std::size_t count, Rows form = Rows::aboveHand, bool areTeams = false);
    /** Adds the progress of our level to this row, which must be our own. */
    void addLevelProgressTo(const Ref<ResultRow>& row);
    /** Adds a badge for a finish with pairs, and a badge for a finish with the okey. In a game with a pot,
     * the second badge has the words "Pot broken". */
    void addBadges(bool isDoubleFinish, bool isOkeyFinish, bool isPotGame);
    void addButtons(int tableID);

    void resizeNow(double stageWidth, double stageHeight) override;

private:
    Ref<MButton> leaveButton;
    const ResultRow::Form* rowForm = &ResultRow::aboveHand;
    std::vector<double> rowTops;
};
