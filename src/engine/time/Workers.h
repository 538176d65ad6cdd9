#pragma once
#include <condition_variable>
#include <deque>
#include <functional>
#include <mutex>
#include <thread>
#include <vector>

namespace engine {

/** Threads for decoding and downloads. What screens see never happens here. */
class Workers {
public:
    explicit Workers(unsigned count = std::max(2u, std::thread::hardware_concurrency()));
    /** Finishes what has begun and drops the rest. */
    ~Workers();
    void add(std::function<void()> task);

private:
    void work();

    std::mutex mutex;
    std::condition_variable hasWork;
    std::deque<std::function<void()>> tasks;
    bool isEnding = false;
    std::vector<std::thread> threads;
};

}  // namespace engine
