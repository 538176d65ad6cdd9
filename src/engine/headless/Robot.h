#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/Runtime.h"
#include "engine/desktop/HeadlessWindow.h"
#include "engine/headless/Fakes.h"

namespace engine {

/** Thrown when the robot can't do what a player could: nothing there, several there, or covered. */
struct RobotStuck : std::runtime_error {
    using std::runtime_error::runtime_error;
};

/**
 * Drives a program without a screen, sound device or network, as a player would: through touches and keys, on
 * a clock that only goes on when it is told to. Made for tests; the program under it is the real one.
 */
class Robot {
public:
    struct Settings {
        Size stage{1280, 720};
        /** Begins "AND" or "IOS" to behave as a phone. */
        std::string platform = "Linux";
        std::string language = "tr";
        /** Milliseconds since 1970 when the program starts. */
        double wallAtStart = 1'800'000'000'000;
        /** Where `assets/` lie; empty for the build folder. */
        std::string installDirectory;
        /** Real sockets instead of a peer in the test. */
        bool usesRealNetwork = false;
        /** Kept from one run of a program to the next by a test that restarts it. */
        std::map<std::string, std::string> files;
        std::map<std::string, std::string> secrets;
        /** Nothing can be saved. */
        bool hasFullDisk = false;
    };

    Robot() : Robot(Settings{}) {}
    explicit Robot(const Settings& settings);
    ~Robot();

    /** Runs whole frames of 1/60 s; all clocks go on together. */
    void advance(double seconds);
    void frame() { advance(1.0 / 60); }
    /** One long frame. */
    void hitch(double seconds);
    /** Runs before each frame: other players, a server in the same process. */
    void beforeEachFrame(std::function<void()> call) { outside = std::move(call); }
    /** Goes on until the condition holds, or throws after so many seconds. */
    void advanceUntil(const std::function<bool()>& condition, const std::string& what, double longest = 20);

    void press(Point place, int finger = 1);
    void move(Point place, int finger = 1);
    void release(Point place, int finger = 1);
    void tapAt(Point place, int finger = 1);
    /** In its middle; throws with the name of what covers it. */
    void tap(const Node* node);
    void tap(const std::string& text) { tap(&find(text)); }
    void drag(const Node* node, double across, double down, int steps = 8);
    void type(const std::string& text);
    void key(Key key);

    void resize(Size size);
    /** In real pixels, where `stageBox` speaks the stage's units. */
    Rectangle boxInWindow(const Node& node) { return stage().inWindow(node.stageBox()); }
    void activate(bool isActive);

    /** The one shown node with that text: the smallest that holds it. */
    Node& find(const std::string& text);
    bool sees(const std::string& text);
    std::vector<Node*> allWithText(const std::string& text);
    Node& named(const std::string& name);
    Node& showing(const std::string& texture);
    template <class T>
    std::vector<T*> all() {
        std::vector<T*> found;
        eachShown([&](Node& node) {
            if (auto* match = dynamic_cast<T*>(&node)) found.push_back(match);
        });
        return found;
    }
    /** The one shown node of that class. */
    template <class T>
    T& the() {
        const auto found = all<T>();
        if (found.size() != 1)
            throw RobotStuck(std::to_string(found.size()) + " nodes of that class are shown");
        return *found.front();
    }

    /** One line a shown node: class, name, box, alpha, text or texture. */
    std::string dump(const Node* from = nullptr) const;
    /** Of the whole window, or of what is seen where one node stands. */
    Bitmap picture(const Node* node = nullptr);
    void savePicture(const std::string& file) { writePng(picture(), file); }

    /** Errors that left a callback, as texts, since the last look. */
    std::vector<std::string> takeErrors() { return std::exchange(errors, {}); }

    Runtime& program() { return *theProgram; }
    Stage& stage() { return theProgram->stage(); }
    NotedPlatform& platform() { return *thePlatform; }
    NotedSounds& sounds() { return *theSounds; }
    MemoryFileStore& files() { return *theFiles; }
    MemoryCredentialStore& credentials() { return *theCredentials; }
    TablePictures& pictures() { return *thePictures; }
    MemoryNetwork& network() { return *theNetwork; }
    HeadlessWindow& window() { return *theWindow; }

private:
    void eachShown(const std::function<void(Node&)>& use) const;

    SteppedClock* theClock;
    HeadlessWindow* theWindow;
    NotedPlatform* thePlatform;
    MemoryFileStore* theFiles;
    MemoryCredentialStore* theCredentials;
    NotedSounds* theSounds;
    TablePictures* thePictures;
    MemoryNetwork* theNetwork;
    std::unique_ptr<Runtime> theProgram;
    std::function<void()> outside;
    std::vector<std::string> errors;
};

/** The readable name of a node's class. */
std::string classNameOf(const Node& node);

}  // namespace engine
