#pragma once
#include "model/ClubData.h"
#include "ui/DesignUnits.h"

/** A list of clubs. Each row has a button that opens the club. The list shows clubs that were found, the
 * ranking of the league, or the champions of past seasons. */
class ClubLister : public Control {
public:
    enum class Mode { plain, leaderboardRendering, championsRendering };

    explicit ClubLister(Mode mode = Mode::plain);

    void refreshData(const std::vector<std::shared_ptr<ClubData>>& clubs);
    /** Shows the champions of past seasons. Each entry contains the club that won the season. */
    void refreshData(const std::vector<ClubSeasonEndData>& seasons);

protected:
    void initialize() override;

private:
    const Mode mode;
    Ref<List> list;
};
