#pragma once
#include <algorithm>
#include <array>

/**
 * One value for each seat of a table. Seat numbers come from the server and may be invalid. Reading an
 * invalid seat returns the empty value, and writing to it changes nothing.
 */
template <class T>
class Seats {
public:
    static constexpr int count = 4;
    static constexpr bool has(int seat) { return seat >= 0 && seat < count; }

    Seats() : Seats(T{}) {}
    explicit Seats(const T& empty) : empty(empty) { values.fill(empty); }

    const T& operator[](int seat) const { return has(seat) ? values[static_cast<std::size_t>(seat)] : empty; }
    void set(int seat, T value) {
        if (has(seat)) values[static_cast<std::size_t>(seat)] = std::move(value);
    }
    /** Returns a pointer to the seat's value, which the caller may change, or null if the seat is invalid. */
    T* find(int seat) { return has(seat) ? &values[static_cast<std::size_t>(seat)] : nullptr; }
    void fill(const T& value) { values.fill(value); }
    void clear() { values.fill(empty); }

    auto begin() const { return values.begin(); }
    auto end() const { return values.end(); }

private:
    T empty;
    std::array<T, count> values;
};
