#pragma once
#include "model/CardsInPlay.h"
#include "table/PiecesOnTable.h"
#include "ui/pieces/GenericCardS.h"

/** Draws the cards of the running game: melded ones smaller, those of a pile perhaps tilted. */
class CardsOnTable : public PiecesOnTable<GenericCardS> {
public:
    using Record = CardsInPlay::Record;
    static constexpr double flightSeconds = 0.5;
    /** A card that follows its player's take too closely is held back for so long. */
    static constexpr double lateSeconds = 1;

    /** Makes a widget for the card and rests it at that place, in the zone's coordinates like all of them. */
    Widget lay(const Record& record, Point place);

    /** Gives it a new place to rest, and lets it fly there; at once without seconds. */
    void rest(const Widget& widget, Point home, double seconds = flightSeconds);
    /** A hidden card sets out late, with a sound. */
    void flyHome(const Widget& widget, double seconds = flightSeconds);
    /** Nobody can touch or find it any more. */
    void flyAway(const Widget& widget, Point end);

    /** From back to front. Whatever else lies here stays above them, and what is held above all. */
    void arrange(const std::vector<Node*>& order);

private:
    static double scaleOf(const GenericCardS& widget);
};
