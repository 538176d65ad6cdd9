#include "table/tiles/TilesOnTable.h"

TilesOnTable::TileWidget TilesOnTable::lay(const Tile& tile, int area, Point place) {
    const auto widget = add(make<GenericTileS>());
    widget->drawTile(tile);
    widget->moveTo(place);
    widget->tileInfo.tileOfArea = area;
    widget->tileInfo.tileOriginalPositionX = place.x;
    widget->tileInfo.tileOriginalPositionY = place.y;
    drawableTiles.push_back(widget);
    return widget;
}

void TilesOnTable::take(const TileWidget& widget) {
    std::erase(drawableTiles, widget);
    if (!widget) return;
    widget->cancelHold();
    widget->dispose();
}

void TilesOnTable::clear() {
    while (!drawableTiles.empty()) take(TileWidget(drawableTiles.back()));
}

void TilesOnTable::rest(const TileWidget& widget, Point home, double seconds) {
    widget->tileInfo.tileOriginalPositionX = home.x;
    widget->tileInfo.tileOriginalPositionY = home.y;
    if (!widget->myIsButtonDown()) flyHome(widget, seconds);
}

void TilesOnTable::flyHome(const TileWidget& widget, double seconds) {
    fly(widget, homeOf(*widget), seconds);
}

void TilesOnTable::flyAway(const TileWidget& widget, Point end, double seconds) {
    std::erase(drawableTiles, widget);
    widget->cancelHold();
    widget->setTouchable(false);
    fly(widget, end, seconds, [widget] { widget->dispose(); });
}

void TilesOnTable::fly(const TileWidget& widget, Point end, double seconds, std::function<void()> landed) {
    removeTweens(widget.get());
    if (widget->position() == end && !landed) return;
    raise(widget.get());
    tween(widget, seconds).moveTo(end).ease(Ease::out).onComplete(std::move(landed));
}

void TilesOnTable::raise(Node* child) {
    toTop(child);
    for (const auto& widget : drawableTiles)
        if (widget->myIsButtonDown()) toTop(widget.get());
}

void TilesOnTable::makeNewest(const TileWidget& widget) {
    std::erase(drawableTiles, widget);
    drawableTiles.push_back(widget);
}

TilesOnTable::TileWidget TilesOnTable::withSet(int setIndex) const {
    if (setIndex < 0) return {};
    const auto found = std::find_if(drawableTiles.begin(), drawableTiles.end(),
                                    [&](const auto& widget) { return widget->tile.setIndex == setIndex; });
    return found != drawableTiles.end() ? *found : TileWidget{};
}

TilesOnTable::TileWidget TilesOnTable::inSlot(int slot) const {
    const auto found = std::find_if(drawableTiles.begin(), drawableTiles.end(), [&](const auto& widget) {
        return widget->tileInfo.tilePosition == slot;
    });
    return found != drawableTiles.end() ? *found : TileWidget{};
}

std::vector<Tile> TilesOnTable::inArea(int area) const {
    std::vector<Tile> found;
    for (const auto& widget : drawableTiles)
        if (widget->tileInfo.tileOfArea == area) found.push_back(widget->tile);
    return found;
}
