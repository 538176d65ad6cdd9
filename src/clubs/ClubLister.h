#pragma once
#include "model/ClubData.h"
#include "ui/DesignUnits.h"

/** A list of clubs, each with a way in: as found, ranked in the league, or as champions of past seasons. */
class ClubLister : public Control {
public:
    enum class Mode { plain, leaderboardRendering, championsRendering };

    explicit ClubLister(Mode mode = Mode::plain);

    void refreshData(const std::vector<std::shared_ptr<ClubData>>& clubs);
    /** The champions; each season names its club. */
    void refreshData(const std::vector<ClubSeasonEndData>& seasons);

protected:
    void initialize() override;

private:
    const Mode mode;
    Ref<List> list;
};
