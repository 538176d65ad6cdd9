#pragma once
#include <optional>
#include <vector>

#include "model/Card.h"
#include "model/Tile.h"
#include "table/TablePopup.h"

/** All that lies on one discard pile. The table screen opens and refreshes it. */
class MasaDropAreaTileShowerPanel : public TablePopup {
public:
    MasaDropAreaTileShowerPanel();

    /** In the order in which they were discarded. Without an okey nothing changes: there is no deal yet. */
    void refreshTiles(std::vector<Tile> tiles, const std::optional<Tile>& okey);
    void refreshCards(std::vector<Card> cards);

protected:
    void initialize() override;

private:
    /** A pile belongs to a running game: without one the viewer closes. */
    bool closesWithoutGame();
    /** What is gone leaves the grid; what is shown already leaves the news. */
    template <class Piece>
    void keepWhatIsStillThere(std::vector<Piece>& news);
    void append(int setIndex, const Ref<Control>& piece);

    struct Shown {
        int setIndex;
        Ref<Control> piece;
    };
    /** In the order of the grid. */
    std::vector<Shown> drawables;
    Ref<ScrollContainer> scrollContainer;
};
