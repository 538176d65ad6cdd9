#pragma once
#include <functional>
#include <memory>

namespace engine {

/** Ticks by the run clock, whether the app is active or not, as long as it exists. */
class Timer {
public:
    /** 0 times means for ever. */
    Timer(double intervalMillis, std::function<void()> tick, int count = 0);
    ~Timer();
    Timer(const Timer&) = delete;

    /** The first tick comes one interval from now. Does nothing while it runs. */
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
