#include "table/tiles/TilesOnTable.h"

TilesOnTable::TileWidget TilesOnTable::lay(const Record& record, Point place) {
    const auto widget = add(make<GenericTileS>());
    widget->tileInfo = record;
    widget->drawTile(record->tile);
    widget->moveTo(widget->home = place);
    pieces.push_back(widget);
    return widget;
}

void TilesOnTable::rest(const TileWidget& widget, Point home, double seconds) {
    widget->home = home;
    if (!widget->myIsButtonDown()) flyHome(widget, seconds);
}

void TilesOnTable::flyHome(const TileWidget& widget, double seconds) { fly(widget, widget->home, seconds); }

void TilesOnTable::flyAway(const TileWidget& widget, Point end, double seconds) {
    std::erase(pieces, widget);
    widget->tileInfo = nullptr;
    widget->cancelHold();
    widget->setTouchable(false);
    fly(widget, end, seconds, [widget] { widget->dispose(); });
}

void TilesOnTable::fly(const TileWidget& widget, Point end, double seconds, std::function<void()> landed) {
    removeTweens(widget.get());
    if (widget->position() == end && !landed) return;
    if (seconds <= 0) return widget->moveTo(end);
    raise(widget.get());
    tween(widget, seconds).moveTo(end).ease(Ease::out).onComplete(std::move(landed));
}
