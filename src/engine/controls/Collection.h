#pragma once
#include <typeinfo>

#include "engine/tree/Emitter.h"

namespace engine {

/** Refers to an object of any type. `as<T>()` returns null if the object has another type. */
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
    /** Compares the addresses. Two different objects with equal content are not equal. */
    bool operator==(const Record& other) const { return object == other.object; }
    const void* address() const { return object.get(); }

private:
    std::shared_ptr<void> object;
    const std::type_info* kind = nullptr;
};

/**
 * The records that a list shows, in order. Several lists may show the same collection. All of them are
 * updated before the next frame.
 */
class Collection : public Emitter {
public:
    std::size_t length() const { return records.size(); }
    /** Throws std::out_of_range if there is no such index. All functions with an index do so. */
    const Record& at(std::size_t index) const { return records.at(index); }
    int indexOf(const Record& record) const;
    auto begin() const { return records.begin(); }
    auto end() const { return records.end(); }

    void append(Record record);
    void insertAt(std::size_t index, Record record);
    void removeAt(std::size_t index);
    void replaceAt(std::size_t index, Record record);
    void removeAll();
    /** To be called after the content of a record has changed. The lists then draw its row again. */
    void updateAt(std::size_t index);

private:
    std::vector<Record> records;
};

}  // namespace engine
