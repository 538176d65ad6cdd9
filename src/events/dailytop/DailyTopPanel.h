#pragma once
#include "events/EventPanel.h"

/** The day's players with the most games, the prizes for their places, and our own prize of yesterday. */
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
    /** Shows what our chest contains. The letters are smaller if the text has more than two lines. */
    void showChestText(const std::string& text);

    Ref<List> playersList;
    FittedText gamesLabel, goldLabel;
    Ref<Image> goldPile, chest;
    Ref<Label> chestLabel;
};
