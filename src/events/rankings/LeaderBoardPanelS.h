#pragma once
#include <memory>
#include <vector>

#include "ui/screens/Panel.h"

class Player;

/** The richest players, on the upright stage: heights are fixed, widths follow the stage. */
class LeaderBoardPanelS : public Panel {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }

    using Players = std::shared_ptr<std::vector<std::shared_ptr<Player>>>;

    /** None while no ranking has come. */
    explicit LeaderBoardPanelS(Players players) : players(std::move(players)) {}

protected:
    void initialize() override;
    void resizeNow(double stageWidth, double stageHeight) override;
    void onDispose() override;

private:
    void fillList();

    const Players players;
    Ref<Image> ground, title;
    Ref<List> list;
    Ref<Control> okButton;
};
