#pragma once
#include <any>
#include <optional>
#include <string_view>
#include <vector>

#include "engine/drawing/Geometry.h"

namespace engine {

class Emitter;
class Node;

enum class TouchPhase { began, moved, ended };

/** One finger, or the pressed left mouse button. */
struct Touch {
    int id = 0;
    TouchPhase phase = TouchPhase::began;
    /** On the stage, in whole pixels. */
    Point position;
    /** Ended by the program, not by the finger: scrolling took it over, or the app went to the background. */
    bool isCancelled = false;
    /** From the node that was hit when it began up to the stage. */
    const std::vector<Node*>* path = nullptr;
};

/** News from an emitter: sent at once, inside the call, to its listeners and, if it bubbles, to those above.
 */
class Event {
public:
    static constexpr std::string_view touched = "touch";
    static constexpr std::string_view triggered = "triggered";
    static constexpr std::string_view longPress = "longPress";
    static constexpr std::string_view change = "change";
    static constexpr std::string_view scroll = "scroll";
    static constexpr std::string_view enter = "enter";
    static constexpr std::string_view focusIn = "focusIn";
    static constexpr std::string_view focusOut = "focusOut";
    static constexpr std::string_view addedToStage = "addedToStage";
    static constexpr std::string_view removedFromStage = "removedFromStage";
    static constexpr std::string_view resize = "resize";
    static constexpr std::string_view activate = "activate";
    static constexpr std::string_view deactivate = "deactivate";
    /** From the stage at each press, with the Point as data, before any control hears of it. */
    static constexpr std::string_view pressed = "pressed";
    /** From the stage, with a KeyPress as data. */
    static constexpr std::string_view keyDown = "keyDown";
    /** To the focused control, with the text as data. */
    static constexpr std::string_view textTyped = "textTyped";
    static constexpr std::string_view complete = "complete";
    static constexpr std::string_view ioError = "ioError";
    static constexpr std::string_view securityError = "securityError";
    static constexpr std::string_view connected = "connected";
    static constexpr std::string_view closed = "closed";
    static constexpr std::string_view data = "data";

    explicit Event(std::string_view type, bool bubbles = false, std::any content = {})
        : type(type), bubbles(bubbles), content(std::move(content)) {}

    std::string_view type;
    bool bubbles = false;
    std::any content;
    /** Who sent it, and who is hearing it now. */
    Emitter* target = nullptr;
    Emitter* current = nullptr;

    /** The sender as one of its own kind, or nothing. */
    template <class T>
    T* from() const {
        return dynamic_cast<T*>(target);
    }
    template <class T>
    const T& as() const {
        return std::any_cast<const T&>(content);
    }

    void stop() { isStopped = true; }
    void preventDefault() { isDefaultPrevented = true; }

    /** The touch of this event if it began on the node or inside it, and is of that phase and id. */
    const Touch* touch(const Node* node, std::optional<TouchPhase> phase = {}, int id = -1) const;

    bool isStopped = false;
    bool isDefaultPrevented = false;
    const Touch* finger = nullptr;
};

enum class Key {
    back,
    home,
    menu,
    enter,
    left,
    right,
    up,
    down,
    start,
    end,
    backspace,
    remove,
    selectAll,
    copy,
    cut,
    paste,
    other
};

struct KeyPress {
    Key key = Key::other;
    bool withShift = false;
};

}  // namespace engine
