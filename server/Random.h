#pragma once
#include <random>
#include <utility>
#include <vector>

namespace server {

/** Chance from a seed, the same on every machine. */
class Random {
public:
    explicit Random(unsigned seed) : engine(seed) {}

    void seed(unsigned value) { engine.seed(value); }
    /** From 0 to one less than the end. */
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
