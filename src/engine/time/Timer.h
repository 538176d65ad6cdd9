#pragma once
#include <functional>
#include <memory>

namespace engine {

/** Calls a function regularly as long as the timer exists, even while the app is inactive. */
class Timer {
public:
    /** A `count` of 0 means that the timer ticks without end. */
    Timer(double intervalMillis, std::function<void()> tick, int count = 0);
    ~Timer();
    Timer(const Timer&) = delete;

    /** Starts the timer, which ticks for the first time after one interval. If the timer is
     * already running, nothing changes. */
    void start();
    void stop();
    bool isRunning() const { return state->isRunning; }

    struct State {
        double interval;
        std::function<void()> tick;
        int count;
        bool isRunning = false;
        double due = 0;
        int left = 0;
    };

private:
    std::shared_ptr<State> state;
};

}  // namespace engine
