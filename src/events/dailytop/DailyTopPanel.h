#pragma once
#include "events/EventPanel.h"

/** Shows the players who have played the most games today, the prizes for their places, and the prize that we
 * won yesterday. */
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
