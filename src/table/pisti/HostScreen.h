#pragma once
#include "facades/Vocabulary.h"

/**
 * What the host of a Pişti table opens in the table's place before the game: kicking, or inviting. The zone
 * builds it, gives it the room between the top bar and the chat, and takes it away when the game starts.
 */
class HostScreen : public Control {
public:
    /** Its own close button sends this; the table comes back. */
    static constexpr std::string_view closeRequest = "HostScreenClose";

    virtual void resizeNow(double width, double height) = 0;
    /** We sat down at another table. */
    virtual void enteringToNewTable() {}
    /** Each time it is opened. */
    virtual void enteringScreen() {}
    /** A seat changed, also while it is hidden. */
    virtual void refreshKisiGostericiler() {}
};
