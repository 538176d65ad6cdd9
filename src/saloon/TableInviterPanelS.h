#pragma once
#include "model/GuestList.h"
#include "saloon/InvitationPanel.h"

/** Whom of the saloon we want at our table: a tap asks them, and takes them off the list. */
class TableInviterPanelS : public InvitationPanel {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }

    using PlayerRecord = GuestList::PlayerRecord;

    TableInviterPanelS();

    void addPlayer(const PlayerRecord& player) { guests.update(player); }
    void playerNewPoint(const PlayerRecord& player) { guests.redraw(*player); }
    void removePlayer(const PlayerRecord& player) { guests.remove(*player); }
    void removePlayers() { guests.players->removeAll(); }
    void resetPlayers() { guests.fillAnew(); }

protected:
    void initialize() override;

private:
    void invitePlayer(const PlayerRecord& player);
    void closeUp(int from);

    GuestList guests;
    Ref<List> playersList;
};
