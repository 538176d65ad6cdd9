#pragma once
#include <random>
#include <utility>
#include <vector>

namespace server {

/** Random numbers from a seed. The same seed gives the same numbers on every machine. */
class Random {
public:
    explicit Random(unsigned seed) : engine(seed) {}

    void seed(unsigned value) { engine.seed(value); }
    /** A random number from 0 to `end` - 1. */
    int below(int end) { return static_cast<int>(engine() % static_cast<unsigned>(end)); }

    template <typename Item>
    void shuffle(std::vector<Item>& items) {
        for (std::size_t last = items.size(); last > 1; --last) {
            std::swap(items[last - 1], items[static_cast<std::size_t>(below(static_cast<int>(last)))]);
        }
    }

private:
    std::mt19937 engine;
};

}  // namespace server
