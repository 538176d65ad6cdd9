#pragma once
#include "events/EventPanel.h"

/** The day's players with the most games, what their places win, and what we won yesterday. */
class DailyTopPanel : public EventPanel {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }

    DailyTopPanel();

    void refreshPlayersDataViewed();
    void refreshDailyTopPanelRewardedPlayers();
    void refreshCompletedGameAmount();

protected:
    void initialize() override;

private:
    void addExplanation();
    void addPrize();
    /** In smaller letters, if it needs more lines than there are. */
    void showChestText(const std::string& text);

    Ref<List> playersList;
    FittedText gamesLabel, goldLabel;
    Ref<Image> goldPile, chest;
    Ref<Label> chestLabel;
};
