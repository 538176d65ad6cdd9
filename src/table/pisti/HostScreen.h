#pragma once
#include "facades/Vocabulary.h"

/**
 * A screen on which the host of a Pişti table can kick or invite players before the game. It is shown
 * instead of the table, between the top bar and the chat, and closes when the game starts.
 * MasaEkraniTableZoneS makes and places these screens.
 */
class HostScreen : public Control {
public:
    /** The event that the screen's close button sends. The table then appears again. */
    static constexpr std::string_view closeRequest = "HostScreenClose";

    virtual void resizeNow(double width, double height) = 0;
    /** Runs when we have sat down at another table. */
    virtual void enteringToNewTable() {}
    /** Runs each time the screen is opened. */
    virtual void enteringScreen() {}
    /** Runs when the player at a seat has changed, even while the screen is hidden. */
    virtual void refreshKisiGostericiler() {}
};
