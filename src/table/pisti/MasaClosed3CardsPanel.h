#pragma once
#include <array>

#include "ui/dialogs/MovablePaper.h"
#include "ui/pieces/GenericCardS.h"

/**
 * Shows the three cards that were face down under the first pile. Only
 * the player who has taken this pile sees them.
 */
class MasaClosed3CardsPanel : public MovablePaper {
public:
    using Cards = std::array<Card, 3>;
    /** Shows the cards for a few seconds. */
    void closed3CardsArrived(const Cards& cards);
    void close();

protected:
    void initialize() override;

private:
    std::array<Ref<GenericCardS>, 3> cards;
    Running delayedCloseCall;
};
