#pragma once
#include "events/rankings/MItemRendererClubLeaderboardPlayer.h"
#include "events/rankings/RankingTab.h"

/** Players by gold, or by what they did in the season. */
class ClubLeaderboardGoldPanel : public RankingTab {
public:
    using Mode = MItemRendererClubLeaderboardPlayer::Mode;

    explicit ClubLeaderboardGoldPanel(Mode mode);

    void refreshData() override;
    void request() override;

protected:
    void initialize() override;
    void onDispose() override;

private:
    using Row = std::shared_ptr<RankedPlayer>;

    /** Nothing before the first answer. */
    std::optional<std::vector<Row>> ranking() const;
    void addGoldOnlyLook();
    void showOurRow(const std::vector<Row>& rows);

    const Mode mode;
    /** With a title of its own, and our own row below the others. */
    const bool isOnItsOwn;
    FittedText headerLabel;
    Ref<List> playersList, playersListAlone;
};
