#pragma once
#include "model/GuestList.h"
#include "saloon/InvitationPanel.h"

/** Whom of the saloon we want at our table: a tap asks them, and takes them off the list. */
class TableInviterPanelS : public InvitationPanel {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }

    using PlayerRecord = GuestList::PlayerRecord;

    TableInviterPanelS();

    /** Somebody came, has time, or hasn't any more. */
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
    /** Not by a tap of ours. */
    void wentFrom(int place);

    GuestList guests;
    Ref<List> playersList;
};
