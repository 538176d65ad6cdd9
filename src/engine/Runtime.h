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

/**
 * Something that the loop asks for news once in each pass, for example a socket. The runtime removes a source
 * from its list when the source is destroyed.
 */
class NewsSource : public Owner {
public:
    NewsSource();
    virtual void deliver() = 0;
};

/**
 * The running program with its loop and its stage. Each pass of the loop takes in input, network data and
 * timers. Unless the program is stopped, the pass then handles touches, animations, layout and drawing. At
 * the end it frees the disposed nodes.
 */
class Runtime : public Emitter {
public:
    explicit Runtime(Host host);
    ~Runtime() override;

    /** Repeats the loop until `exit()` is called. Returns the program's exit code. */
    int run();
    void exit() { isLeaving = true; }
    bool isExiting() const { return isLeaving; }
    /** Runs one pass of the loop. Animations and delayed calls advance by this many seconds. */
    void pass(double seconds);

    /** Ends a pause that began with `stop()`. During the pause there are no touches, animations, delayed
     * calls or drawing. They continue afterwards as if no time had passed. */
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

    /** The full path of a file below the install directory. Throws for absolute paths and for
     * paths that contain `..`. */
    std::string installedFile(const std::string& path) const;

    /** The window reports its events by calling this function and the next three. */
    void windowResized(Size size);
    void windowActive(bool isActive);
    void keyPressed(KeyPress press);
    void textTyped(const std::string& text);

    /** Sets the function that receives the exceptions from callbacks of the loop. */
    void onUncaughtError(std::function<void(std::exception_ptr)> hook) { errorHook = std::move(hook); }
    /** Runs a callback of the loop. An exception ends only this callback and is passed to the error hook. */
    template <class F>
    void guard(F&& callback) {
        try {
            callback();
        } catch (...) {
            if (!errorHook) throw;
            errorHook(std::current_exception());
        }
    }

    /** Runs the call on the main thread in the next pass of the loop. Any thread may call `post`. */
    void post(std::function<void()> call);

    /** Runs `task` on another core, and then `afterwards` on the main thread. */
    void work(std::function<void()> task, std::function<void()> afterwards);

    /** A random number in [0, 1), uniformly distributed. */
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

/** The running program. Only one exists at a time. */
Runtime& runtime();
bool hasRuntime();
/** Cryptographically secure random bytes, for identifiers and keys. */
std::vector<std::uint8_t> randomBytes(std::size_t count);

}  // namespace engine
