#pragma once
#include "results/GameResult.h"
#include "results/ResultRow.h"

/**
 * What the results of the tile games have in common: a title over a board with a row for each player, the way
 * on to the next game below it, and that away from the table in the corner.
 */
class ResultPanel : public GameResult {
protected:
    void initialize() override;

    enum class Mood { won, other };
    void addTitle(const engine::TextureRef& picture, Mood mood, double scale = 1);
    /** The next one below; call makeRoomForRows first. */
    Ref<ResultRow> addRow(const std::shared_ptr<Player>& player, const Earnings& earnings);
    enum class Rows { aboveHand, withoutHand };
    /** A few rows stand in the middle of the room for four; partners stand a little apart. */
    void makeRoomForRows(std::size_t count, Rows form = Rows::aboveHand, bool areTeams = false);
    /** Our own row tells our level, too. */
    void addLevelProgressTo(const Ref<ResultRow>& row);
    /** How the finishing move was special. */
    void addBadges(bool isDoubleFinish, bool isOkeyFinish, bool isPotGame);
    void addButtons(int tableID);

    void resizeNow(double stageWidth, double stageHeight) override;

private:
    Ref<MButton> leaveButton;
    const ResultRow::Form* rowForm = &ResultRow::aboveHand;
    std::vector<double> rowTops;
};
