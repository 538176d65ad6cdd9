#pragma once
#include "ui/FittedText.h"
#include "ui/dialogs/FieldDialog.h"

class FlagSlider;
class MButtonSwitch;

/** Opens a table in our saloon, in all games but Pişti: the player chooses stake, players and the game's
 * rules. */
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
    /** Who has to be there, and how they play. */
    struct Seating {
        int needed, seats;
        bool isTeamGame;
    };

    // Layout (MasaAcmaEkraniOkeySLayout.cpp)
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
    /** As players read it. */
    int getCurrentEndScoreValue() const;
    /** Four players in two teams. */
    bool isTeamChosen() const;
    Seating seating() const;

    /** As it was when the dialog opened. */
    const bool local_client_can_open_2_3_player_tables;
    double fieldsEnd = 0;
    // Those that the game has
    Ref<FlagSlider> gold, players, endScore, gameMode;
    Ref<MButtonSwitch> startWithTwoSwitch, teamSwitch, jokerSwitch, helpSwitch, incrementalSwitch;
    FittedText startWithTwoLine, startWhenFullLine;
};
