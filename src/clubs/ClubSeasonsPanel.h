#pragma once
#include "clubs/ClubWindow.h"

/** The results of a club in past seasons. */
class ClubSeasonsPanel : public ClubWindow {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }
    bool isAboutOurClub() const override { return wasOurClub; }

    explicit ClubSeasonsPanel(std::shared_ptr<ClubData> club);

    void refreshData(const std::shared_ptr<ClubData>& club);

protected:
    void initialize() override;

private:
    const std::shared_ptr<ClubData> currentClubData;
    const bool wasOurClub;
    FittedText title;
    Ref<List> list;
};
