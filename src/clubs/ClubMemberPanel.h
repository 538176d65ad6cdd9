#pragma once
#include "clubs/ClubWindow.h"

/** Somebody whom we met in a club, and what we can do about them. */
class ClubMemberPanel : public ClubWindow {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }
    bool isAboutOurClub() const override { return isOurClub; }

    ClubMemberPanel(std::shared_ptr<Player> player, bool isOurClub, bool amILeaderOfClub);

protected:
    void initialize() override;

private:
    void addActions(double firstTop);

    const std::shared_ptr<Player> player;
    const bool isOurClub, amILeaderOfClub;
};
