#pragma once
#include "model/ClubData.h"
#include "ui/FittedText.h"
#include "ui/lists/MItemRendererBase.h"
#include "ui/players/FramedAvatar.h"

/** A row for a member of a club. In our own club, the row also shows whether the member is online. */
class MItemRendererClubMember : public MItemRendererBase {
public:
    explicit MItemRendererClubMember(std::shared_ptr<ClubData> club);

protected:
    void initialize() override;
    void commitData() override;

private:
    /** The member's online state as text. The text is empty if the member is in another club, or if the
     * server hasn't sent the state yet. */
    std::string onlineLine(const Player& player) const;

    const std::shared_ptr<ClubData> club;
    FramedAvatar face;
    FittedText placeLabel, nameLabel, leaderLabel, onlineLabel, levelLabel;
    Ref<Image> onlineRound, offlineRound;
};
