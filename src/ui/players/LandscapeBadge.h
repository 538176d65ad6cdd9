#pragma once
#include "ui/players/BadgeView.h"

class KisiResimGostericiS;
class TurnGlow;

/**
 * The badge of the landscape games: a framed picture, a star with the level, and a light that shows the
 * remaining time of a move. At the left and right side of a table the badge is upright.
 */
class LandscapeBadge : public BadgeView {
public:
    explicit LandscapeBadge(bool isUpright) : isUpright(isUpright) {}

    void layOut(BadgeForm form) override;
    void show(const BadgeNews& news) override;

protected:
    void initialize() override;

private:
    void addCardAmount();
    void addFace();
    Ref<Image> addTab(const engine::TextureRef& lying, const engine::TextureRef& upright);
    void addLevel();
    bool isShownSmall() const;
    void placeTabs();
    void showName();
    void showCardAmount(int amount);
    void animateGlow();

    const bool isUpright;
    BadgeNews news;

    Ref<Canvas> hole;
    Ref<KisiResimGostericiS> avatar;
    Ref<Image> ground, groundOfEmptySeat, crown, levelStar;
    Ref<TurnGlow> glow;
    Ref<Label> nameLabel, pointLabel, levelLabel;
    /** Small signs that show the player's state. Half of each sign is hidden behind the badge. */
    Ref<Image> chatDisabled, reconnecting, botIsPlaying;

    // The following parts are null in Okey, because badges there show no number of cards, and their
    // background picture already contains the coin. `coin` is also null on upright badges.
    Ref<Container> cardAmountHolder;
    Ref<Label> cardAmountLabel;
    Ref<Image> coin;
};
