#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/Runtime.h"
#include "engine/desktop/HeadlessWindow.h"
#include "engine/headless/Fakes.h"

namespace engine {

/**
 * Thrown when the robot can't go on: a node is missing, covered or not unique, or a condition
 * isn't met in time.
 */
struct RobotStuck : std::runtime_error {
    using std::runtime_error::runtime_error;
};

/**
 * Controls the real program in tests as a player would, through touches and keys. No screen or sound device
 * is needed. Time passes only when the test advances it.
 */
class Robot {
public:
    struct Settings {
        Size stage{1280, 720};
        /** If this begins with "AND" or "IOS", the program behaves as on a phone. */
        std::string platform = "Linux";
        std::string language = "tr";
        /** The time at which the program starts, in milliseconds since 1970. */
        double wallAtStart = 1'800'000'000'000;
        /** The directory that contains `assets/`. If this is empty, the robot looks in the build folder. */
        std::string installDirectory;
        /** Connects through real sockets. Otherwise the test itself is the server. */
        bool usesRealNetwork = false;
        /** The saved files that the program finds at its start. A test can take them from an earlier
         * run of the program. */
        std::map<std::string, std::string> files;
        std::map<std::string, std::string> secrets;
        /** Makes every attempt to save a file fail. */
        bool hasFullDisk = false;
    };

    Robot() : Robot(Settings{}) {}
    explicit Robot(const Settings& settings);
    ~Robot();

    /** Lets this time pass in frames of 1/60 s. All clocks of the program advance together. */
    void advance(double seconds);
    void frame() { advance(1.0 / 60); }
    /** Runs one long frame, as when the device was busy. */
    void hitch(double seconds);
    /** Sets a function that is called before each frame, for example to run a server in the same process. */
    void beforeEachFrame(std::function<void()> call) { outside = std::move(call); }
    /** Runs frames until the condition is true. Throws if that takes more than `longest` seconds. */
    void advanceUntil(const std::function<bool()>& condition, const std::string& what, double longest = 20);

    void press(Point place, int finger = 1);
    void move(Point place, int finger = 1);
    void release(Point place, int finger = 1);
    void tapAt(Point place, int finger = 1);
    /** Taps the middle of the node. If another node covers it, the exception names that node. */
    void tap(const Node* node);
    void tap(const std::string& text) { tap(&find(text)); }
    void drag(const Node* node, double across, double down, int steps = 8);
    void type(const std::string& text);
    void key(Key key);

    void resize(Size size);
    /** The node's box in pixels of the window. `stageBox` returns it in design units. */
    Rectangle boxInWindow(const Node& node) { return stage().inWindow(node.stageBox()); }
    void activate(bool isActive);

    /** The only visible node that shows this text. Throws if there is none or more than one. */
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
    /** The only visible node of this class. Throws if there is none or more than one. */
    template <class T>
    T& the() {
        const auto found = all<T>();
        if (found.size() != 1)
            throw RobotStuck(std::to_string(found.size()) + " nodes of that class are shown");
        return *found.front();
    }

    /** Describes each visible node in one line, with its class, box, name, opacity, text and texture. */
    std::string dump(const Node* from = nullptr) const;
    /** A picture of the whole window, or only of the part that the node covers. */
    Bitmap picture(const Node* node = nullptr);
    void savePicture(const std::string& file) { writePng(picture(), file); }

    /** The messages of all exceptions that callbacks have thrown since the last call. */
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

/** The name of a node's class without namespaces, for example "Button". */
std::string classNameOf(const Node& node);

}  // namespace engine
