#pragma once
#include <memory>

#include "model/PlayerPointChangeNotifier.h"
#include "ui/FittedText.h"
#include "ui/screens/Panel.h"

class ClubAmblem;
class KisiResimGostericiS;
class MButton;
class Player;
class VArezaControlMovable;

/**
 * The profile: who somebody is, what they have won, and a way to write to them or report them. Where its
 * parts stand is told in KisiBilgiEkrani2SLayout.cpp.
 */
class KisiBilgiEkrani2S : public Panel, public PlayerPointObserver {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }

    KisiBilgiEkrani2S();

    void showInfo(const std::shared_ptr<Player>& player);
    bool isCurrentInfoObjectIsOurPlayer() const;
    void playerStatsArrived(int playerIndex);
    void aPlayerGotNewPoint(const std::shared_ptr<Player>& player) override;

    void sikayetEtClick();
    void clubButton_clicked();

protected:
    void initialize() override;
    void onDispose() override;
    void resizeNow(double stageWidth, double stageHeight) override;

private:
    void buildAgainWhenScaled();

    // Content
    void updateInfo();
    std::string statisticsText() const;
    std::string ginText() const;
    void showMarks();
    void showClub();
    void showLeague();
    void showMedals();

    // Layout
    void addPistiParts();
    void addLeagueParts();
    void addPlainParts();
    void addGround(const engine::TextureRef& picture);
    void addMarks(Point place);
    void addClubLine();
    void createClubLabel(int size);
    Ref<VArezaControlMovable> addHeader(double height);
    Ref<Label> addStatistics(Point place);
    Ref<MButton> addIconButton(Point place, double side, const engine::TextureRef& up,
                               const engine::TextureRef& down);
    template <class Button>
    Ref<MButton> addButton(Point place, Size size, const char* textKey);

    static constexpr double pistiTextSize = 14;
    int infoLabelFontSize = 22;
    Ref<KisiResimGostericiS> avatar;
    Ref<Label> infoLabel, infoLabel2;
    FittedText nameLabel, goldLabel, levelLabel, levelLabel2;
    Ref<Image> crownImage, starImage, fireImage, shieldImage;
    Ref<MButton> messageButton, complaintButton, closeButton, nameEditButton;

    // Where there is a league
    FittedText leagueLabel;
    Ref<Image> leagueImage, medalsEmptyImage;
    Ref<Container> medalsContainer;

    // Where there are clubs
    Ref<Label> clubLabel;
    int lastClubLabelFontSize = -1;
    Ref<ClubAmblem> clubAmblem;
    Ref<MButton> clubButton;

    // Pişti, whose popup is as wide as the stage allows
    Ref<VArezaControlMovable> ubea;
    Ref<Control> ubeaImage;
    Ref<Image> bg, borderRight, borderBottom;
};
