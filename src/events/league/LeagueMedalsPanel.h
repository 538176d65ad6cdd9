#pragma once
#include <memory>

#include "events/EventPanel.h"

class Player;

/** Shows how many medals a player has won in each league. The screen behind the panel can still be used. */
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
