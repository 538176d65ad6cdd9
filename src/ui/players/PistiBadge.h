#pragma once
#include "ui/players/BadgeView.h"

class KisiResimGostericiS;

/** Pişti's badge in its three forms. It shows small marks for the player's abilities before the points. */
class PistiBadge : public BadgeView {
public:
    void layOut(BadgeForm form) override;
    void show(const BadgeNews& news) override;

protected:
    void initialize() override;

private:
    Ref<Image> addMark(const engine::TextureRef& picture);
    void showPointsFor(const BadgeNews& news);
    void showMarks(const Player* player);
    double pointSize(const Player* player) const;

    BadgeForm form = BadgeForm::general;

    Ref<Image> ground, greenGround;
    Ref<KisiResimGostericiS> avatar;
    Ref<Label> nameLabel, emptyNameLabel, pointLabel, inGamePointLabel;
    Ref<Image> starImage, fireImage, shieldImage, fireshieldImage, connectImage;
};
