#pragma once
#include "clubs/ClubLister.h"
#include "ui/FittedText.h"

class ClubAmblem;

/** A row for one club, with a button that opens the club. */
class MItemRendererClub : public ListRow {
public:
    explicit MItemRendererClub(ClubLister::Mode mode);

protected:
    void initialize() override;
    void commitData() override;

private:
    void addSeason();
    void showSeason(const ClubSeasonEndData& season);
    std::shared_ptr<ClubData> shownClub() const;

    const ClubLister::Mode mode;
    FittedText seasonLabel, rankLabel, nameLabel, memberCountBottomLabel;
    Ref<ClubAmblem> clubAmblem;
};
