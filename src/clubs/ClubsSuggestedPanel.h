#pragma once
#include "clubs/ClubWindow.h"

class ClubLister;

/** Clubs that the server thinks would suit us. Each opening asks anew, and shows the last ones meanwhile. */
class ClubsSuggestedPanel : public ClubWindow {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }

    ClubsSuggestedPanel() : ClubWindow(&MainClassS::removeClubsSuggestedPanel, {.dimming = 0}) {}

    void refreshData(const std::vector<std::shared_ptr<ClubData>>& clubs);

protected:
    void initialize() override;

private:
    FittedText header;
    Ref<ClubLister> lister;
};
