#pragma once
#include "ui/FittedText.h"
#include "ui/players/ProfileView.h"

/** The profile in games with a weekly league: a wide panel that also shows the player's league and medals. */
class LeagueProfile : public ProfileView {
public:
    explicit LeagueProfile(KisiBilgiEkrani2S& popup);
    void show(const ProfileNews& news) override;

protected:
    void initialize() override;

private:
    void addTexts();
    Ref<Label> addStatistics(Point place);
    void showLeague(int level);
    void showMedals(const Player& player);

    FittedText nameLabel, goldLabel, levelLabel, leagueLabel;
    Ref<Label> games, waysToWin;
    Ref<Image> crown, noMedals;
    Ref<Container> leagueStar, medals;
    Ref<MButton> pencil;
};
