#pragma once
#include <optional>
#include <vector>

#include "model/Card.h"
#include "model/Tile.h"
#include "table/TablePopup.h"

/** A popup that shows all tiles or cards of one discard pile. The table screen opens and refreshes it. */
class MasaDropAreaTileShowerPanel : public TablePopup {
public:
    MasaDropAreaTileShowerPanel();

    /** Shows these tiles in the order in which they were discarded. Before the tiles of a game are dealt
     * there is no okey, and the popup stays as it is. */
    void refreshTiles(std::vector<Tile> tiles, const std::optional<Tile>& okey);
    void refreshCards(std::vector<Card> cards);

protected:
    void initialize() override;

private:
    /** Closes the popup if no game is running. Returns whether the popup was closed. */
    bool closesWithoutGame();
    /** Compares the grid with `news`, the pieces that are on the pile now. Pieces that are no longer on the
     * pile are removed from the grid. Afterwards `news` contains only the pieces that the grid doesn't show
     * yet. */
    template <class Piece>
    void keepWhatIsStillThere(std::vector<Piece>& news);
    void append(int setIndex, const Ref<Control>& piece);

    struct Shown {
        int setIndex;
        Ref<Control> piece;
    };
    /** The pieces in the grid, in the order in which they are shown. */
    std::vector<Shown> drawables;
    Ref<ScrollContainer> scrollContainer;
};
