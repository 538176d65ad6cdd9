#pragma once
#include "model/GuestList.h"
#include "saloon/InvitationPanel.h"

/**
 * The list of players in the saloon whom we can invite to our table. A tap on "Invite" sends the
 * invitation and removes the player from the list.
 */
class TableInviterPanelS : public InvitationPanel {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }

    using PlayerRecord = GuestList::PlayerRecord;

    TableInviterPanelS();

    /** Must be called when a player has entered the saloon, or has begun or ended a game. Adds the player
     * to the list, or removes a player who can't be invited any more. */
    void addPlayer(const PlayerRecord& player);
    void playerNewPoint(const PlayerRecord& player) { guests.redraw(*player); }
    void removePlayer(const PlayerRecord& player);
    void removePlayers() { guests.players->removeAll(); }
    void resetPlayers() { guests.fillAnew(); }

protected:
    void initialize() override;

private:
    void invitePlayer(const PlayerRecord& player);
    void closeUp(int from);
    /** Closes the gap in the list after a player was removed without a tap on "Invite", for example because
     * the player has left the saloon. `place` is the position of the removed row, or -1 if there was none. */
    void wentFrom(int place);

    GuestList guests;
    Ref<List> playersList;
};
