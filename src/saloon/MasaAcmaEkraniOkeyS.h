#pragma once
#include "ui/FittedText.h"
#include "ui/dialogs/FieldDialog.h"

class FlagSlider;
class MButtonSwitch;

/**
 * The dialog that opens a new table in the landscape games. The player chooses the stake, the number of
 * players and the rules of the game.
 */
class MasaAcmaEkraniOkeyS : public FieldDialog {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }

    MasaAcmaEkraniOkeyS();

protected:
    void initialize() override;
    void resizeNow(double stageWidth, double stageHeight) override;

private:
    struct Field {
        double top, height;
        double middle() const { return top + height / 2; }
    };
    /** The number of players needed to begin, the number of seats, and whether the players form two teams. */
    struct Seating {
        int needed, seats;
        bool isTeamGame;
    };

    // The layout, defined in MasaAcmaEkraniOkeySLayout.cpp
    struct Rows;
    void addHead();
    void addStake();
    void addEndScore(const engine::TextureRef& sign, const Slider::Range& scores, double first);
    void addPlayers();
    void addFoot();
    const Rows& rows() const;
    Field addField(double height);
    Ref<FlagSlider> addChoice(const engine::TextureRef& sign, const Ref<FlagSlider>& slider,
                              void (MasaAcmaEkraniOkeyS::*changed)());
    Ref<MButtonSwitch> addSwitch(const char* textKey, bool isOn);
    Ref<MButtonSwitch> addSwitch(const Field& field, bool isOn);
    FittedText addLine(const Field& field, const char* textKey);

    void goldSlider_changed();
    void playerSlider_changed();
    void endScoreSlider_changed();
    void gameModeSlider_changed();
    void okayButton_clicked();
    void ekraniKapat();

    /** The chosen stake, in gold. */
    int getCurrentGoldValue() const;
    /** The chosen end score, as it is shown to the player. */
    int getCurrentEndScoreValue() const;
    /** Whether the player slider is set to four players in two teams. */
    bool isTeamChosen() const;
    Seating seating() const;

    /** The server's setting at the time when the dialog was opened. */
    const bool local_client_can_open_2_3_player_tables;
    double fieldsEnd = 0;
    // The controls for the settings. Those that the game doesn't have are null.
    Ref<FlagSlider> gold, players, endScore, gameMode;
    Ref<MButtonSwitch> startWithTwoSwitch, teamSwitch, jokerSwitch, helpSwitch, incrementalSwitch;
    FittedText startWithTwoLine, startWhenFullLine;
};
