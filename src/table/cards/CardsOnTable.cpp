#include "table/cards/CardsOnTable.h"

#include "facades/C.h"

CardsOnTable::Widget CardsOnTable::lay(const Record& record, Point place) {
    const auto widget = add(make<GenericCardS>());
    widget->info = record;
    widget->drawCard(record->card);
    widget->setScale(scaleOf(*widget));
    widget->moveTo(widget->home = place);
    pieces.push_back(widget);
    return widget;
}

double CardsOnTable::scaleOf(const GenericCardS& widget) {
    return widget.info && widget.info->isMelded() ? GenericCardS::meldTargetScale : 1;
}

void CardsOnTable::rest(const Widget& widget, Point home, double seconds) {
    widget->home = home;
    if (!widget->myIsButtonDown()) flyHome(widget, seconds);
}

void CardsOnTable::flyHome(const Widget& widget, double seconds) {
    const bool isOnPile = widget->info && widget->info->area == CardInfo::areaDROP;
    const double tilt =
        isOnPile && widget->lastRotation != GenericCardS::sameRotation ? widget->lastRotation : 0;
    const Point home = widget->home;
    const double scale = scaleOf(*widget);
    if (seconds <= 0) {
        widget->moveTo(home);
        widget->setScale(scale);
    }
    // A hidden card appears and flies later, after the players have seen the previous flight.
    const bool isLate = !widget->isVisible() && seconds > 0;
    const auto setsOut = [card = widget.get()] {
        card->setVisible(true);
        C::playCardFlipSound();
    };
    widget->addMoveToTween(home.x, home.y, scale, seconds, isLate ? lateSeconds : 0, {},
                           isLate ? setsOut : std::function<void()>{}, tilt);
}

void CardsOnTable::flyAway(const Widget& widget, Point end) {
    std::erase(pieces, widget);
    widget->info = nullptr;
    widget->cancelHold();
    widget->setTouchable(false);
    raise(widget.get());
    widget->addMoveToTween(end.x, end.y, 1, flightSeconds, 0, [widget] { widget->dispose(); });
}

void CardsOnTable::arrange(const std::vector<Node*>& order) {
    const Node* above = held().get();
    std::vector<Node*> wanted = order;
    std::erase(wanted, above);
    std::ranges::copy_if(children, std::back_inserter(wanted), [&](const Node* child) {
        return child != above && std::ranges::find(order, child) == order.end();
    });
    std::ranges::copy_if(children, std::back_inserter(wanted),
                         [&](const Node* child) { return child == above; });
    if (wanted == children) return;
    children = std::move(wanted);
    looksChanged();
}
