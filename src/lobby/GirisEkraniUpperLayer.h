#pragma once
#include "settings/PersistentData.h"
#include "ui/FittedText.h"
#include "ui/screens/MainScreen.h"

class ClubAmblem;
class KisiResimGostericiS;
class MButton;

/**
 * The strip over the lobby and the saloon in the landscape editions: who we are, our level and gold, and the
 * ways to profile, rankings, quests, friends, options and shop. It keeps to the screen's edges.
 */
class GirisEkraniUpperLayer : public MainScreen {
public:
    /** Something about us has changed: shows everything anew. */
    void userInfoArrived();
    void refreshClubAmblemArea();
    /** The top bar's shortcuts stand in our corner: what we show there moves aside. */
    void shortcutsMoved();
    /** So far from the screen's left edge they may reach: there is no more room for us to move aside. */
    double endOfShortcuts() const;

protected:
    void initialize() override;

private:
    struct IconButton {
        Ref<MButton> button;
        FittedText label;
        const char* textKey = nullptr;
        /** How many stand right of it. */
        int fromRight = 0;
    };

    void resizeNow();
    void addParts();
    void addPlayer();
    void addGold();
    void addButtonsWithLabels();
    void addPlainButtons();
    IconButton addButton(int fromRight, const engine::TextureRef& up, const engine::TextureRef& down,
                         const char* textKey, void (GirisEkraniUpperLayer::*action)(), Usage usage);
    void report(MButton& button, void (GirisEkraniUpperLayer::*action)(), Usage usage);
    void setTexts();
    /** Between the screen's edges, as far apart as they are. */
    void placeParts();
    void addClubAmblem();
    void placeClubAmblem();
    double endOfGold() const;
    /** Of those on the right: which is the first depends on layout and window. */
    double startOfButtons() const;
    double furthestAside() const;

    void openProfile();
    void openRankings();
    void openQuests();
    void openSocial();
    void openOptions();
    void openShop();

    /** All that tells who we are: it stands at the screen's left edge, right of the shortcuts. */
    Ref<Container> leftSide;
    Ref<KisiResimGostericiS> krg;
    FittedText nameLabel, levelPercent, levelLabel, pointLabel;
    Ref<ProgressBar> bar;
    Ref<Image> gold, goldBkg;
    Ref<MButton> plusButton;
    IconButton optionsButton, socialButton, rankButton, questButton;
    /** In the older layout only. */
    IconButton shopButton;
    Ref<ClubAmblem> clubAmblem;
};
