#pragma once
#include "ui/FittedText.h"
#include "ui/GoldAmount.h"
#include "ui/lists/MItemRendererBase.h"
#include "ui/players/FramedAvatar.h"

struct ClubSeasonEndData;
struct RankedPlayer;

/** A player's row in a ranking. Its record is a RankedPlayer, or a ClubSeasonEndData for champions. */
class MItemRendererClubLeaderboardPlayer : public MItemRendererBase {
public:
    enum class Mode { gold, seasonPoints, seasonGames, championsByPoints, championsByGames };
    static constexpr bool areChampions(Mode mode) {
        return mode == Mode::championsByPoints || mode == Mode::championsByGames;
    }

    /** With `useIndividualAvatar`, the row loads the player's picture itself. Our own row below the list
     * needs this: we may also be in the list, and the shared picture can be shown only once. */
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
