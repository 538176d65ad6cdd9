#pragma once
#include <memory>
#include <string>

#include "ui/screens/Panel.h"

class Packet;
class Player;

/**
 * The way into a tournament: first a choice, then a waiting room until the server has enough players. How
 * both look, and what can be chosen, is up to the edition: LandscapeTournament or PistiTournament.
 */
class TournamentPanelS : public Panel {
public:
    WhenGameBegins whenGameBegins() const override { return hides; }

    /** The counts of waiting players have changed. */
    virtual void refreshPanel() {}

    // The waiting room; the upright one only waits.
    virtual void clearPlayersList() {}
    virtual void playerJoined(const std::shared_ptr<Player>&) {}
    virtual void playerLeft(int /*playerIndex*/) {}
    virtual void tournamentPanelChatMessageArrived(int /*playerIndex*/, const std::string&) {}
    virtual void tournamentPanelChatStatusArrived() {}

    /** Joins with what is chosen; nothing so soon after another try. */
    void createButton_click();

protected:
    /** Writes down what is chosen; false when nothing is, which the player has been told. */
    virtual bool writeWish(Packet& request) = 0;
    virtual void showWaiting() = 0;
    void resizeNow(double stageWidth, double stageHeight) override;

    void hide() { setVisible(false); }
    /** Gives up the place in the waiting room. */
    void close();

private:
    bool isWaiting = false;
    static inline double lastRequestTime = 0;
};
