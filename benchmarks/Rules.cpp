// Measures how long the solvers need for random hands. Each line shows the median and the longest time.
#include <benchmark/benchmark.h>

#include <algorithm>
#include <chrono>
#include <random>
#include <vector>

#include "rules/GinCompletedHandChecker.h"
#include "rules/OkeyCompletedHandChecker.h"
#include "rules/Table101MeldFinder.h"

namespace {
constexpr int handAmount = 20000;

/** Measures each hand three times and keeps the shortest time, so that other programs on the
 * machine hardly change the result. */
template <class Hand, class Solve>
void measure(benchmark::State& state, const std::vector<Hand>& hands, const Solve& solve) {
    std::vector<double> times(hands.size(), 1e9);
    for ([[maybe_unused]] auto pass : state)
        for (int attempt = 0; attempt < 3; ++attempt)
            for (std::size_t index = 0; index < hands.size(); ++index) {
                const auto start = std::chrono::steady_clock::now();
                solve(hands[index]);
                const std::chrono::duration<double, std::micro> taken =
                    std::chrono::steady_clock::now() - start;
                times[index] = std::min(times[index], taken.count());
            }
    std::sort(times.begin(), times.end());
    state.counters["median_us"] = times[times.size() / 2];
    state.counters["worst_us"] = times.back();
}

const Tile okey(Tile::TYPE_KIRMIZI, 6);

/** Returns random hands of `size` tiles. In each hand, `okeys` of the tiles are okeys (wild tiles). */
std::vector<std::vector<Tile>> tileHands(int size, int okeys) {
    std::vector<Tile> box;
    for (int color = Tile::TYPE_MAVI; color <= Tile::TYPE_SIYAH; ++color)
        for (int number = 1; number <= 13; ++number)
            if (const Tile tile(color, number); !tile.hasFaceOf(okey)) box.insert(box.end(), 2, tile);
    box.insert(box.end(), 2, Tile(Tile::TYPE_SAHTE_OKEY, 1));

    std::mt19937 random(1);
    std::vector<std::vector<Tile>> hands;
    for (int hand = 0; hand < handAmount; ++hand) {
        std::shuffle(box.begin(), box.end(), random);
        hands.emplace_back(box.begin(), box.begin() + size - okeys);
        hands.back().insert(hands.back().end(), okeys, Tile(okey.type, okey.code, false, -1, true));
        for (int index = 0; index < size; ++index) hands.back()[index].setIndex = index;
    }
    return hands;
}

void okeyHands(benchmark::State& state, OkeyCompletedHandChecker::Question question) {
    OkeyCompletedHandChecker checker;
    measure(state, tileHands(int(state.range(0)), int(state.range(1))),
            [&](const auto& hand) { checker.isCompletedPreloader(hand, okey, question); });
}

const auto tilesAndOkeys = [](auto* benchmark) {
    benchmark->ArgNames({"tiles", "okeys"})->Iterations(1)->Unit(benchmark::kMillisecond);
};
BENCHMARK_CAPTURE(okeyHands, isFinished, OkeyCompletedHandChecker::Question::isFinished)
    ->Apply(tilesAndOkeys)
    ->Args({14, 0})
    ->Args({14, 2});
BENCHMARK_CAPTURE(okeyHands, bestNormal, OkeyCompletedHandChecker::Question::bestNormal)
    ->Apply(tilesAndOkeys)
    ->Args({14, 0})
    ->Args({14, 2})
    ->Args({15, 2});

void yuzbirHands(benchmark::State& state, Table101MeldFinder::Wanted wanted) {
    Table101MeldFinder finder;
    measure(state, tileHands(int(state.range(0)), int(state.range(1))),
            [&](const auto& hand) { finder.isCompletedPreloader(hand, okey, wanted); });
}
BENCHMARK_CAPTURE(yuzbirHands, runsAndSets, Table101MeldFinder::Wanted::runsAndSets)
    ->Apply(tilesAndOkeys)
    ->Args({22, 0})
    ->Args({22, 2});
BENCHMARK_CAPTURE(yuzbirHands, pairs, Table101MeldFinder::Wanted::pairs)->Apply(tilesAndOkeys)->Args({22, 2});

/** Measures hands of 11 cards. The argument is the number of ranks in the deck. The fewer ranks there are,
 * the more melds are possible. */
void ginHands(benchmark::State& state) {
    std::vector<Card> deck;
    for (int suit = Card::typeHearts; suit <= Card::typeSpades; ++suit)
        for (int code = 1; code <= state.range(0); ++code) deck.emplace_back(suit, code);
    std::mt19937 random(1);
    std::vector<std::vector<Card>> hands;
    for (int hand = 0; hand < handAmount; ++hand) {
        std::shuffle(deck.begin(), deck.end(), random);
        hands.emplace_back(deck.begin(), deck.begin() + 11);
    }
    GinCompletedHandChecker checker;
    measure(state, hands, [&](const auto& hand) { checker.isCompletedPreloader(hand, 10); });
}
BENCHMARK(ginHands)->ArgName("ranks")->Iterations(1)->Unit(benchmark::kMillisecond)->Arg(13)->Arg(4);
}  // namespace

BENCHMARK_MAIN();
