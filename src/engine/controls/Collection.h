#pragma once
#include <typeinfo>

#include "engine/tree/Emitter.h"

namespace engine {

/** A shared object of any kind, as lists hold them. Asked for as another kind it gives nothing. */
class Record {
public:
    Record() = default;
    template <class T>
    Record(std::shared_ptr<T> object) : object(std::move(object)), kind(&typeid(T)) {}

    template <class T>
    std::shared_ptr<T> as() const {
        return kind && *kind == typeid(T) ? std::static_pointer_cast<T>(object) : nullptr;
    }
    explicit operator bool() const { return object != nullptr; }
    /** The same object, not an equal one. */
    bool operator==(const Record& other) const { return object == other.object; }
    const void* address() const { return object.get(); }

private:
    std::shared_ptr<void> object;
    const std::type_info* kind = nullptr;
};

/** What lists show, in order. Several may share one; all follow its changes before the next frame. */
class Collection : public Emitter {
public:
    std::size_t length() const { return records.size(); }
    /** An index that isn't there throws std::out_of_range, here and below. */
    const Record& at(std::size_t index) const { return records.at(index); }
    int indexOf(const Record& record) const;
    auto begin() const { return records.begin(); }
    auto end() const { return records.end(); }

    void append(Record record);
    void insertAt(std::size_t index, Record record);
    void removeAt(std::size_t index);
    void replaceAt(std::size_t index, Record record);
    void removeAll();
    /** Something in the record changed: its rows are drawn again. */
    void updateAt(std::size_t index);

private:
    std::vector<Record> records;
};

}  // namespace engine
