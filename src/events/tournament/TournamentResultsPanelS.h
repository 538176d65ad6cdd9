#pragma once
#include <array>

#include "events/EventPanel.h"
#include "events/tournament/Standing.h"

/** The tournament's tree: four tables of the first round, and above them the final. */
class TournamentResultsPanelS : public EventPanel {
public:
    WhenGameBegins whenGameBegins() const override { return hides; }
    /** Until then it may be read at the table. */
    void makeWay() override;

    explicit TournamentResultsPanelS(const TournamentReport& report);

    const int tournamentIndex;

protected:
    void initialize() override;

private:
    enum class Round { first, last };

    void addTitle();
    void addTable(std::size_t table);
    void addFinal();
    void addFinalist(std::size_t seat);
    void addPlayer(const std::shared_ptr<Player>& player, Point corner, Round round, bool isDecided,
                   bool isThrough);
    const engine::TextureRef& title() const;

    const TournamentReport report;
    const Standing standing;
    /** One turns at each table that still plays. */
    std::array<Ref<Image>, Standing::tableCount> marks;
};
