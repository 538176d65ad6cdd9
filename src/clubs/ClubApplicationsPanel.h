#pragma once
#include "clubs/ClubWindow.h"

/** Who wants to join our club. Only its leader gets here, and answers. */
class ClubApplicationsPanel : public ClubWindow {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }
    bool isAboutOurClub() const override { return true; }

    ClubApplicationsPanel() : ClubWindow(&MainClassS::removeClubApplicationsPanel) {}

    void refreshData();
    /** The name and picture of somebody in the list have come. */
    void refreshPlayerData(const std::shared_ptr<Player>& player);

protected:
    void initialize() override;

private:
    FittedText header;
    Ref<List> list;
};
