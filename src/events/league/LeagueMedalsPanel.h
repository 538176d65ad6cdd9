#pragma once
#include <memory>

#include "events/EventPanel.h"

class Player;

/** A player's medals, league by league. The screen behind stays in use. */
class LeagueMedalsPanel : public EventPanel {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }

    explicit LeagueMedalsPanel(std::shared_ptr<Player> player);

protected:
    void initialize() override;

private:
    void addMedal(int level, int count);

    const std::shared_ptr<Player> player;
};
