#pragma once
#include <algorithm>
#include <array>

/**
 * One value a seat of a table. Seat numbers come from the server, so a seat that no table has reads as empty,
 * and writing to it changes nothing.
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
    /** For changing a value in its place; none for a seat that no table has. */
    T* find(int seat) { return has(seat) ? &values[static_cast<std::size_t>(seat)] : nullptr; }
    void fill(const T& value) { values.fill(value); }
    void clear() { values.fill(empty); }

    auto begin() const { return values.begin(); }
    auto end() const { return values.end(); }

private:
    T empty;
    std::array<T, count> values;
};
