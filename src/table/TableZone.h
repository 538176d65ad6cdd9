// The play area of one game. Start here to add a game: derive, answer what the game has, and give the zone a
// line in TableZones.cpp.
#pragma once
#include <memory>
#include <string>

#include "facades/Vocabulary.h"

class MasaDavetAlaniS;

/**
 * What the table screen tells every game. It holds one zone and never asks which; whatever a game has no use
 * for it leaves as it is here. Packets that only one game knows go to its own zone, see app/PacketTable.cpp.
 */
class TableZone : public Control {
public:
    using Body = ByteBuffer;

    // The table and its seats. Seats are the server's numbers, checked by nobody yet.

    /** We sat down: the table is new and empty. The screen shows after this. */
    virtual void masayaGiriliyor() {}
    virtual void detailedTableInformationArrived() {}
    virtual void settingsChanged() {}
    virtual void playerSitted(int /*seat*/) {}
    virtual void playerExited(int /*seat*/, int /*reason*/) {}
    virtual void playerExitStatusNotConfirmed(int /*seat*/) {}
    virtual void refreshAllKisiGostericiler() {}
    /** Before a shuffle: who says what. */
    virtual void saveVisibleCalloutInformations() {}
    virtual void seatsShuffled() {}
    static constexpr int noEmoji = -1;
    /** What a player says goes into a bubble at the seat. */
    virtual void chatMesajiGeldi(int /*seat*/, const std::string& /*text*/, int /*emoji*/ = noEmoji) {}

    // From one game to the next

    virtual void gameStartStatusArrived() {}
    virtual void startQuickGameStartAnimation(int /*seconds*/) {}
    virtual void arrived_packetCodeGameAutoEveryoneReadyInSeconds(bool /*isCounting*/, double /*millis*/) {}
    virtual void tournamentStatusPanelRefreshed() {}
    /** The running game, after a lost link. */
    virtual void arrived_packetCodeGameCurrentStatus(Body&) {}
    /** Whether we won. */
    virtual bool arrived_packetCodeGameEndGeneralPoints(Body&) { return false; }
    /** False when the latest end was that of a round only. */
    virtual bool isGameFinished() const { return true; }
    virtual void gameIsEndingAfter() {}
    /** We sign in anew: a result that still waits isn't shown any more. */
    virtual void dropWaitingResult() {}

    virtual void potAmountChanged(int /*before*/, int /*now*/) {}
    virtual void refreshClubNotificationCount() {}

    // What the screen asks

    /** Only upright tables leave their size to the screen. */
    virtual void resizeNow(double /*width*/, double /*height*/, double /*padding*/, bool /*isNarrow*/) {}
    /** Whether the chat says who became host. */
    virtual bool tellsWhoHosts() const { return false; }
    /** Our fingers may take it up at any time. */
    virtual bool isInOurHand(const Node& /*piece*/) const { return false; }
    /** Whom of the saloon we can invite, where the table itself shows that. */
    virtual Ref<MasaDavetAlaniS> invitationScreen() const { return {}; }
};

/** The zone of the running edition. */
Ref<TableZone> newTableZone();
