#pragma once
#include <exception>
#include <functional>
#include <mutex>
#include <random>

#include "engine/Platform.h"
#include "engine/drawing/Painter.h"
#include "engine/time/Clock.h"
#include "engine/time/Scheduler.h"
#include "engine/time/Timer.h"
#include "engine/tree/Stage.h"
#include "engine/tree/TouchRouter.h"

namespace engine {

class Workers;

/** Outside news that must be asked for once in a pass: sockets, loads. It ends with its owner's life. */
class NewsSource : public Owner {
public:
    NewsSource();
    virtual void deliver() = 0;
};

/**
 * The one running program: its loop, its stage and what it stands on. One pass takes in input, sockets and
 * timers; then, while the app is active, touches, tweens and calls, layout and drawing; then frees the
 * disposed.
 */
class Runtime : public Emitter {
public:
    explicit Runtime(Host host);
    ~Runtime() override;

    /** Loops until exit() is called; gives the exit code. */
    int run();
    void exit() { isLeaving = true; }
    bool isExiting() const { return isLeaving; }
    /** One pass of the loop that counts as so many seconds for the scheduler. */
    void pass(double seconds);

    /** While stopped there are no touches, calls, tweens and drawing; afterwards the pause counts for
     * nothing. */
    void start();
    void stop();
    bool isStopped() const { return stopped; }
    void setFrameRate(double framesPerSecond) { frameRate = framesPerSecond; }
    bool isActive() const { return active; }

    Stage& stage() { return *theStage; }
    Scheduler& scheduler() { return theScheduler; }
    Clock& clock() { return *host.clock; }
    Window& window() { return *host.window; }
    Platform& platform() { return *host.platform; }
    FileStore& files() { return *host.files; }
    CredentialStore& credentials() { return *host.credentials; }
    SoundPlayer& sounds() { return *host.sounds; }
    PictureFetcher& pictures() { return *host.pictures; }
    Network& network() { return *host.network; }
    TouchRouter& touches() { return router; }
    Painter& painter() { return thePainter; }

    /** A file below the install directory. Throws for absolute paths and those that climb. */
    std::string installedFile(const std::string& path) const;

    /** What the window reports. */
    void windowResized(Size size);
    void windowActive(bool isActive);
    void keyPressed(KeyPress press);
    void textTyped(const std::string& text);

    /** Gets errors that left a callback of the loop. */
    void onUncaughtError(std::function<void(std::exception_ptr)> hook) { errorHook = std::move(hook); }
    /** Runs a callback of the loop: an error ends it alone, and goes to the hook. */
    template <class F>
    void guard(F&& callback) {
        try {
            callback();
        } catch (...) {
            if (!errorHook) throw;
            errorHook(std::current_exception());
        }
    }

    /** Runs on the one thread in the next pass; may be called from any thread. */
    void post(std::function<void()> call);

    /** Does work on another core, then runs the rest on the one thread. */
    void work(std::function<void()> task, std::function<void()> afterwards);

    /** Uniform in [0, 1). */
    double random() { return std::uniform_real_distribution<double>(0, 1)(randomSource); }
    void seedRandom(std::uint64_t seed) { randomSource.seed(seed); }

    /** All nodes that have not been disposed, for finding leaks. */
    std::vector<Node*> liveNodes() const;
    /** Draws the stage into the window, whether anything changed or not. */
    void draw();

private:
    friend class Node;
    friend class NewsSource;
    friend class Timer;

    static void nodeMade(Node* node);
    static void nodeGone(Node* node);
    static void bury(Node* node);

    void placeStage(Size window);
    void takeTouches();
    void runTimers();
    void takeNews();
    void freeDisposed();
    double millisToNextTimer() const;

    Host host;
    Scheduler theScheduler;
    Painter thePainter;
    TouchRouter router;
    Stage* theStage = nullptr;
    std::vector<Node*> graves;
    std::vector<std::shared_ptr<Timer::State>> timers;
    std::vector<std::pair<NewsSource*, std::shared_ptr<Life>>> sources;
    std::unique_ptr<Workers> workers;
    std::mutex postMutex;
    std::vector<std::function<void()>> posted;
    std::function<void(std::exception_ptr)> errorHook;
    std::mt19937_64 randomSource{std::random_device{}()};
    std::optional<Size> newSize;
    std::optional<bool> newActive;
    double frameRate = 60;
    bool stopped = false, active = false, isLeaving = false;
};

/** The running program. There is one at a time. */
Runtime& runtime();
bool hasRuntime();
/** Strong random bytes, for identifiers and keys. */
std::vector<std::uint8_t> randomBytes(std::size_t count);

}  // namespace engine
