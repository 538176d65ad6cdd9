#pragma once
#include <memory>
#include <vector>

#include "ui/screens/Panel.h"

class Player;

/** The panel with the richest players in Pişti. It is as wide as the stage allows, and has a shorter list if
 * the stage is low. */
class LeaderBoardPanelS : public Panel {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }

    using Players = std::shared_ptr<std::vector<std::shared_ptr<Player>>>;

    /** `players` is null until the server has sent a ranking. */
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
