// The play area of one game. To add a game, derive a class from TableZone, override the functions that the
// game needs, and add the class to TableZones.cpp.
#pragma once
#include <memory>
#include <string>

#include "facades/Vocabulary.h"

class MasaDavetAlaniS;

/**
 * The table screen calls these functions in the same way for every game. A game overrides only those that it
 * needs. Packets that only one game has are passed directly to that game's zone, see app/PacketTable.cpp.
 */
class TableZone : public Control {
public:
    using Body = ByteBuffer;

    // Events of the table and its seats. The seat numbers come from the server and haven't been checked yet.

    /** We have sat down at a new table, whose other players aren't known yet.
     * The screen is shown after this call. */
    virtual void masayaGiriliyor() {}
    virtual void detailedTableInformationArrived() {}
    virtual void settingsChanged() {}
    virtual void playerSitted(int /*seat*/) {}
    virtual void playerExited(int /*seat*/, int /*reason*/) {}
    virtual void playerExitStatusNotConfirmed(int /*seat*/) {}
    virtual void refreshAllKisiGostericiler() {}
    /** Called before the seats are shuffled. Stores the messages in the chat bubbles, so that they can be
     * shown again at the new seats of their players. */
    virtual void saveVisibleCalloutInformations() {}
    virtual void seatsShuffled() {}
    static constexpr int noEmoji = -1;
    /** Shows a player's message in a chat bubble at the seat. */
    virtual void chatMesajiGeldi(int /*seat*/, const std::string& /*text*/, int /*emoji*/ = noEmoji) {}

    // Start and end of a game

    virtual void gameStartStatusArrived() {}
    virtual void startQuickGameStartAnimation(int /*seconds*/) {}
    virtual void arrived_packetCodeGameAutoEveryoneReadyInSeconds(bool /*isCounting*/, double /*millis*/) {}
    virtual void tournamentStatusPanelRefreshed() {}
    /** Reads the state of a running game, to which we return after our connection was lost. */
    virtual void arrived_packetCodeGameCurrentStatus(Body&) {}
    /** Reads the points at the end of a round or game. Returns whether we have won the game. */
    virtual bool arrived_packetCodeGameEndGeneralPoints(Body&) { return false; }
    /** False if only a round has ended and the game goes on. */
    virtual bool isGameFinished() const { return true; }
    virtual void gameIsEndingAfter() {}
    /** Called when we sign in again. A result that hasn't been shown yet is dropped. */
    virtual void dropWaitingResult() {}

    virtual void potAmountChanged(int /*before*/, int /*now*/) {}
    virtual void refreshClubNotificationCount() {}

    // Layout, and information that the table screen needs

    /** Resizes an upright table. Landscape tables fit themselves into the window and ignore this call. */
    virtual void resizeNow(double /*width*/, double /*height*/, double /*padding*/, bool /*isNarrow*/) {}
    /** Whether the chat reports a new host of the table. */
    virtual bool tellsWhoHosts() const { return false; }
    /** Whether the piece is part of our hand or rack, so that we can pick it up at any time. */
    virtual bool isInOurHand(const Node& /*piece*/) const { return false; }
    /** The list of players in the saloon whom we can invite, or null if the table doesn't show this list. */
    virtual Ref<MasaDavetAlaniS> invitationScreen() const { return {}; }
};

/** Creates the table zone of the running edition. */
Ref<TableZone> newTableZone();
