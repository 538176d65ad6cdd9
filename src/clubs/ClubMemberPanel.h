#pragma once
#include "clubs/ClubWindow.h"

/** A player whom we tapped in a club. Buttons open a private chat, report the player, or remove the player
 * from our club. */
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
