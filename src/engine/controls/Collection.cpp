#include "engine/controls/Collection.h"

#include <algorithm>

namespace engine {

int Collection::indexOf(const Record& record) const {
    const auto found = std::ranges::find(records, record);
    return found == records.end() ? -1 : static_cast<int>(found - records.begin());
}

void Collection::append(Record record) { insertAt(records.size(), std::move(record)); }

void Collection::insertAt(std::size_t index, Record record) {
    if (index > records.size()) throw std::out_of_range("no such place in the collection");
    records.insert(records.begin() + static_cast<std::ptrdiff_t>(index), std::move(record));
    send(Event::change);
}

void Collection::removeAt(std::size_t index) {
    at(index);  // throws if there is no such record
    records.erase(records.begin() + static_cast<std::ptrdiff_t>(index));
    send(Event::change);
}

void Collection::replaceAt(std::size_t index, Record record) {
    records.at(index) = std::move(record);
    send(Event::change);
}

void Collection::removeAll() {
    if (records.empty()) return;
    records.clear();
    send(Event::change);
}

void Collection::updateAt(std::size_t index) {
    at(index);  // throws if there is no such record
    send(Event::change);
}

}  // namespace engine
