#pragma once
#include "clubs/ClubWindow.h"

/** The players who want to join our club. Only the club's leader can open this panel and answer them. */
class ClubApplicationsPanel : public ClubWindow {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }
    bool isAboutOurClub() const override { return true; }

    ClubApplicationsPanel() : ClubWindow(&MainClassS::removeClubApplicationsPanel) {}

    void refreshData();
    /** Updates a player's row after the server has sent the player's name and picture. */
    void refreshPlayerData(const std::shared_ptr<Player>& player);

protected:
    void initialize() override;

private:
    FittedText header;
    Ref<List> list;
};
