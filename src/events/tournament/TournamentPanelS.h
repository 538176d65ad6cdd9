#pragma once
#include <memory>
#include <string>

#include "ui/screens/Panel.h"

class Packet;
class Player;

/**
 * The panel in which we join a tournament. The player first makes a choice, and then waits until the server
 * has enough players. There are two kinds of this panel: LandscapeTournament, and PistiTournament for Pişti.
 */
class TournamentPanelS : public Panel {
public:
    WhenGameBegins whenGameBegins() const override { return hides; }

    /** Shows how many players are waiting for a tournament. */
    virtual void refreshPanel() {}

    // These functions are for the waiting room of the landscape games. In Pişti, the waiting room has no chat
    // and no list of players.
    virtual void clearPlayersList() {}
    virtual void playerJoined(const std::shared_ptr<Player>&) {}
    virtual void playerLeft(int /*playerIndex*/) {}
    virtual void tournamentPanelChatMessageArrived(int /*playerIndex*/, const std::string&) {}
    virtual void tournamentPanelChatStatusArrived() {}

    /** Joins a tournament with the player's choice. Does nothing within two seconds after the last try. */
    void createButton_click();

protected:
    /** Adds the player's choice to the request. If nothing is chosen, it shows a message to the player and
     * returns false. */
    virtual bool writeWish(Packet& request) = 0;
    virtual void showWaiting() = 0;
    void resizeNow(double stageWidth, double stageHeight) override;

    void hide() { setVisible(false); }
    /** Closes the panel. If we are waiting for a tournament, the search is cancelled. */
    void close();

private:
    bool isWaiting = false;
    static inline double lastRequestTime = 0;
};
