#pragma once
#include "settings/PersistentData.h"
#include "ui/FittedText.h"
#include "ui/screens/MainScreen.h"

class ClubAmblem;
class KisiResimGostericiS;
class MButton;

/**
 * The header of the lobby and the saloon in the landscape games. The left side shows our picture, name,
 * level and gold. The right side has buttons for rankings, quests, friends, options and the shop.
 */
class GirisEkraniUpperLayer : public MainScreen {
public:
    /** Updates the header after our name, picture, level or gold has changed. */
    void userInfoArrived();
    void refreshClubAmblemArea();
    /** Moves our picture, name and gold to the right, so that the shortcuts
     * of the top bar don't cover them. */
    void shortcutsMoved();
    /** How far the shortcuts of the top bar may extend from the left edge of the screen. If they were
     * longer, there would be no room to move our picture, name and gold aside. */
    double endOfShortcuts() const;

protected:
    void initialize() override;

private:
    struct IconButton {
        Ref<MButton> button;
        FittedText label;
        const char* textKey = nullptr;
        /** The number of buttons to the right of this one. */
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
    /** Places the buttons and the gold according to the width of the screen. */
    void placeParts();
    void addClubAmblem();
    void placeClubAmblem();
    double endOfGold() const;
    /** The left edge of the row of buttons. The leftmost button is the one for friends or the one for
     * quests, depending on the edition and the width of the window. */
    double startOfButtons() const;
    double furthestAside() const;

    void openProfile();
    void openRankings();
    void openQuests();
    void openSocial();
    void openOptions();
    void openShop();

    /** Our picture, name, level and gold, at the left edge of the screen or
     * beside the shortcuts of the top bar. */
    Ref<Container> leftSide;
    Ref<KisiResimGostericiS> krg;
    FittedText nameLabel, levelPercent, levelLabel, pointLabel;
    Ref<ProgressBar> bar;
    Ref<Image> gold, goldBkg;
    Ref<MButton> plusButton;
    IconButton optionsButton, socialButton, rankButton, questButton;
    /** Only 101 has this button. */
    IconButton shopButton;
    Ref<ClubAmblem> clubAmblem;
};
