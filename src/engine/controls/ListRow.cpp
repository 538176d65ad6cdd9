#include "engine/controls/ListRow.h"

#include "engine/controls/List.h"

namespace engine {

void ListRow::refresh() {
    isOutdated = true;
    invalidate();
}

void ListRow::show(const Record& record, int index, bool isSelected) {
    shownRecord = record;
    place = index;
    markSelected(isSelected);
    refresh();
}

void ListRow::markSelected(bool value) {
    if (value == selected) return;
    selected = value;
    send(Event::change);
}

void ListRow::setSelected(bool value) {
    if (list())
        list()->setSelectedIndex(value ? place : -1);
    else
        markSelected(value);
}

void ListRow::draw() {
    if (std::exchange(isOutdated, false)) commitData();
}

}  // namespace engine
