#pragma once
#include "clubs/ClubWindow.h"

class ClubLister;

/** Clubs that the server suggests to us. The window asks for new suggestions each time it is opened, and
 * shows the last ones until the answer arrives. */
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
