#pragma once
#include <array>

#include "ui/dialogs/MovablePaper.h"
#include "ui/pieces/GenericCardS.h"

/** The three cards that lay face down under the first pile: for whoever took it. */
class MasaClosed3CardsPanel : public MovablePaper {
public:
    using Cards = std::array<Card, 3>;
    /** They show for a while. */
    void closed3CardsArrived(const Cards& cards);
    void close();

protected:
    void initialize() override;

private:
    std::array<Ref<GenericCardS>, 3> cards;
    Running delayedCloseCall;
};
