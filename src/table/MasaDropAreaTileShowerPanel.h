#pragma once
#include <optional>
#include <vector>

#include "facades/Vocabulary.h"
#include "model/Card.h"
#include "model/Tile.h"

/** All that lies on one discard pile. The table screen opens and refreshes it. */
class MasaDropAreaTileShowerPanel : public Control {
public:
    /** In the order in which they were discarded. Without an okey nothing changes: there is no deal yet. */
    void refreshTiles(std::vector<Tile> /*tiles*/, const std::optional<Tile>& /*okey*/) {}
    void refreshCards(std::vector<Card> /*cards*/) {}
};
