#pragma once
#include "model/CardsInPlay.h"
#include "table/PiecesOnTable.h"
#include "ui/pieces/GenericCardS.h"

/** Draws the cards of the running game. Cards in melds are smaller, and cards on the pile can be rotated by a
 * small angle. */
class CardsOnTable : public PiecesOnTable<GenericCardS> {
public:
    using Record = CardsInPlay::Record;
    static constexpr double flightSeconds = 0.5;
    /** The delay of a card that its player moves immediately after taking from the pile.
     * The players can then see both flights. */
    static constexpr double lateSeconds = 1;

    /** Creates a widget for the card at this place. Places are always in the zone's coordinates. */
    Widget lay(const Record& record, Point place);

    /** Gives the card a new place and lets it fly there. With 0 seconds the card is moved at once. */
    void rest(const Widget& widget, Point home, double seconds = flightSeconds);
    /** Moves the card to its place. A hidden card appears after `lateSeconds`, with a sound. */
    void flyHome(const Widget& widget, double seconds = flightSeconds);
    /** Lets the card fly to `end`, where it is removed. Players can't touch the card any more. */
    void flyAway(const Widget& widget, Point end);

    /** Sets the drawing order. The nodes in `order` are drawn from back to front, and all other children in
     * front of them. A card that a finger holds is drawn in front of everything. */
    void arrange(const std::vector<Node*>& order);

private:
    static double scaleOf(const GenericCardS& widget);
};
