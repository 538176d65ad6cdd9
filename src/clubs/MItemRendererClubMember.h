#pragma once
#include "model/ClubData.h"
#include "ui/FittedText.h"
#include "ui/lists/MItemRendererBase.h"
#include "ui/players/FramedAvatar.h"

/** A member; in our own club also whether they are there. */
class MItemRendererClubMember : public MItemRendererBase {
public:
    explicit MItemRendererClubMember(std::shared_ptr<ClubData> club);

protected:
    void initialize() override;
    void commitData() override;

private:
    /** "" for other clubs, and while nobody has told. */
    std::string onlineLine(const Player& player) const;

    const std::shared_ptr<ClubData> club;
    FramedAvatar face;
    FittedText placeLabel, nameLabel, leaderLabel, onlineLabel, levelLabel;
    Ref<Image> onlineRound, offlineRound;
};
