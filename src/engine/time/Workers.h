#pragma once
#include <condition_variable>
#include <deque>
#include <functional>
#include <mutex>
#include <thread>
#include <vector>

namespace engine {

/**
 * Threads for long tasks such as decoding pictures and downloads. These tasks must not use the
 * stage or its nodes.
 */
class Workers {
public:
    explicit Workers(unsigned count = std::max(2u, std::thread::hardware_concurrency()));
    /** Waits for the tasks that have begun, and drops the others. */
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
