#pragma once
#include "events/league/League.h"
#include "events/league/LeagueWindow.h"

/** How the week ended for us. It waits for its turn, so it keeps the result that it was made for. */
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
