#pragma once
#include "ui/FittedText.h"
#include "ui/GoldAmount.h"
#include "ui/lists/MItemRendererBase.h"
#include "ui/players/FramedAvatar.h"

struct ClubSeasonEndData;
struct RankedPlayer;

/** A player of a ranking. Its record is a RankedPlayer, for champions a ClubSeasonEndData. */
class MItemRendererClubLeaderboardPlayer : public MItemRendererBase {
public:
    enum class Mode { gold, seasonPoints, seasonGames, championsByPoints, championsByGames };
    static constexpr bool areChampions(Mode mode) {
        return mode == Mode::championsByPoints || mode == Mode::championsByGames;
    }

    /** A row below its list shows the same player once more, and loads the face by itself. */
    explicit MItemRendererClubLeaderboardPlayer(Mode mode, bool useIndividualAvatar = false);

protected:
    void initialize() override;
    void commitData() override;

private:
    void showPlayer(const std::shared_ptr<Player>& player);
    void showPlace(int place, bool andMore);

    const Mode mode;
    const bool useIndividualAvatar;
    Ref<Image> highlight, topPlace;
    FittedText placeLabel, nameLabel, seasonLabel, valueLabel;
    FramedAvatar face;
    GoldAmount gold;
};
