// The table screen, the same for every game. Its packets are read in TablePackets and, where seats change, in
// saloon/SeatPackets.
#pragma once
#include <string>

#include "ui/MainScreen.h"

class MasaEkraniS : public MainScreen {
public:
    // What the table's packets tell; without effect until the screen is built.

    /** We sat down at a new table; the screen shows after this. */
    virtual void masayaGiriliyor() {}
    virtual void detailedTableInformationArrived() {}
    virtual void playerSitted(int /*seat*/) {}
    /** Comes before the model changes: the chat still names the player. The screen then takes over the host
     * and empties the seat, each game in its way. */
    virtual void playerExited(int /*seat*/, int /*reason*/, int /*hostSeat*/) {}
    /** The player lost the connection and may come back. */
    virtual void playerExitStatusNotConfirmed(int /*seat*/) {}
    virtual void playerChatEnabledChanged(int /*seat*/) {}
    virtual void playerWinAmountUpdated() {}

    static constexpr int noCode = -1;
    /** A text, or the code of a prepared message or of an emoji. */
    virtual void chatMesajiGeldi(int /*seat*/, const std::string& /*text*/, int /*code*/ = noCode) {}

    // Each in two steps: the chat tells what differs from the table as it is, then the table has changed.
    virtual void settingsChanging(int /*chatMode*/, int /*endCode*/, int /*speed*/, int /*indicatorOption*/,
                                  bool /*teamPlay*/) {}
    virtual void settingsChanged() {}
    virtual void gameStartStatusInformationComing(int /*status*/) {}
    virtual void gameStartStatusArrived() {}
    virtual void seatsWillBeShuffled() {}
    virtual void seatsShuffled() {}

    virtual void potAmountChanged(int /*before*/, int /*now*/) {}
    /** The game starts in so many milliseconds, or doesn't after all. */
    virtual void arrived_packetCodeGameAutoEveryoneReadyInSeconds(bool /*isCounting*/, double /*millis*/) {}
    virtual void startQuickGameStartAnimation(int /*seconds*/) {}
};
