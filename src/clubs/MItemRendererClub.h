#pragma once
#include "clubs/ClubLister.h"
#include "ui/FittedText.h"

class ClubAmblem;

/** One club of a list, and the button that opens it. */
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
