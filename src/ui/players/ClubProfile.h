#pragma once
#include "ui/FittedText.h"
#include "ui/players/ProfileView.h"

class ClubAmblem;

/**
 * The profile in games with clubs: a tall panel with the player's picture at the top, and a button that opens
 * the player's club.
 */
class ClubProfile : public ProfileView {
public:
    explicit ClubProfile(KisiBilgiEkrani2S& popup);
    void show(const ProfileNews& news) override;

protected:
    void initialize() override;

private:
    void addTexts();
    void addClub();
    void showClub(const ProfileNews& news);

    FittedText nameLabel, goldLabel, levelLabel;
    Ref<Label> statistics, clubLabel;
    Ref<Image> crown;
    Ref<ClubAmblem> clubAmblem;
    Ref<MButton> clubButton;
};
