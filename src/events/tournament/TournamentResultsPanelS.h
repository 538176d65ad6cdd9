#pragma once
#include <array>

#include "events/EventPanel.h"
#include "events/tournament/Standing.h"

/** The tree of a tournament: the four tables of the first round, and the final above them. */
class TournamentResultsPanelS : public EventPanel {
public:
    WhenGameBegins whenGameBegins() const override { return hides; }
    /** Hides the panel only when the game has begun. Until then the player can read it at the table. */
    void makeWay() override;

    explicit TournamentResultsPanelS(const TournamentReport& report);

    const int tournamentIndex;

protected:
    void initialize() override;

private:
    enum class Round { first, last };

    void addTable(std::size_t table);
    void addFinal();
    void addFinalist(std::size_t seat);
    void addPlayer(const std::shared_ptr<Player>& player, Point corner, Round round, bool isDecided,
                   bool isThrough);
    const engine::TextureRef& title() const;

    const TournamentReport report;
    const Standing standing;
    /** A rotating picture for each table of the first round. It shows that the table is still playing. The
     * entry is null if the table is decided or has no players. */
    std::array<Ref<Image>, Standing::tableCount> marks;
};
