#pragma once
#include "events/rankings/MItemRendererClubLeaderboardPlayer.h"
#include "events/rankings/RankingTab.h"

/** A ranking of players: by their gold, or by their points or games of this season. */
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

    /** The rows of the ranking, or nothing until the server has answered for the first time. */
    std::optional<std::vector<Row>> ranking() const;
    void addGoldOnlyLook();
    void showOurRow(const std::vector<Row>& rows);

    const Mode mode;
    /** Whether the panel shows only this ranking, without tabs. It then has a title, and our own row below
     * the list. */
    const bool isOnItsOwn;
    FittedText headerLabel;
    Ref<List> playersList, playersListAlone;
};
