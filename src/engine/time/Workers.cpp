#include "engine/time/Workers.h"

namespace engine {

Workers::Workers(unsigned count) {
    for (unsigned i = 0; i < count; ++i) threads.emplace_back([this] { work(); });
}

Workers::~Workers() {
    {
        const std::lock_guard lock(mutex);
        isEnding = true;
    }
    hasWork.notify_all();
    for (std::thread& thread : threads) thread.join();
}

void Workers::add(std::function<void()> task) {
    {
        const std::lock_guard lock(mutex);
        tasks.push_back(std::move(task));
    }
    hasWork.notify_one();
}

void Workers::work() {
    for (;;) {
        std::function<void()> task;
        {
            std::unique_lock lock(mutex);
            hasWork.wait(lock, [this] { return isEnding || !tasks.empty(); });
            if (isEnding) return;
            task = std::move(tasks.front());
            tasks.pop_front();
        }
        task();
    }
}

}  // namespace engine
