#pragma once
#include "events/league/League.h"
#include "events/league/LeagueWindow.h"

/** Shows how the week ended for us. The panel may have to wait for the end of a game, so it keeps its own
 * copy of the result. */
class LeagueFinalizedPanel : public LeagueWindow {
public:
    WhenGameBegins whenGameBegins() const override { return waits; }

    explicit LeagueFinalizedPanel(const LeagueResult& result);

protected:
    void initialize() override;

private:
    void addCelebration();
    void addNewLeague();
    void addInformation();
    void addRewards();
    std::string outcome() const;
    std::string details() const;
    void close();

    const LeagueResult result;
};
