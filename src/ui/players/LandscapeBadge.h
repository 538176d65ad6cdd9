#pragma once
#include "ui/players/BadgeView.h"

class KisiResimGostericiS;
class TurnGlow;

/** The badge of the landscape tables: a framed face with a star for the level, and a light that runs out with
 * the time of a move. It lies, or stands upright at the table's sides. */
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
    /** They look out from behind the badge. */
    Ref<Image> chatDisabled, reconnecting, botIsPlaying;

    // Where cards are counted, and where the coin isn't part of the ground
    Ref<Container> cardAmountHolder;
    Ref<Label> cardAmountLabel;
    Ref<Image> coin;
};
