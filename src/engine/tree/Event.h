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

/** A finger on the screen, or the pressed left mouse button. */
struct Touch {
    int id = 0;
    TouchPhase phase = TouchPhase::began;
    /** The place on the stage in design units, rounded to a whole pixel of the window. */
    Point position;
    /** True if the program has ended the touch, although the finger is still on the screen. This happens when
     * a list begins to scroll, or when the app becomes inactive. */
    bool isCancelled = false;
    /** The node on which the touch began, followed by its parents up to the stage. */
    const std::vector<Node*>* path = nullptr;
};

/**
 * A message from an emitter. Its listeners are called immediately, within `send`. If the event bubbles, the
 * listeners of all parents are called, too.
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
    /** Sent by the stage for each new touch, before any control receives the touch. The data is the
     * touch's place, a Point. */
    static constexpr std::string_view pressed = "pressed";
    /** Sent for each pressed key: first by the runtime, then by the focused control, then by the stage. The
     * data is a KeyPress. */
    static constexpr std::string_view keyDown = "keyDown";
    /** Sent by the focused control when the player types. The data is the typed text. */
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
    /** The emitter that sent the event. `current` is the emitter whose listeners are being called. */
    Emitter* target = nullptr;
    Emitter* current = nullptr;

    /** The sender, if it is of type T. Otherwise null. */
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

    /** The touch of this event, or null. The touch must have begun on the node or inside it. If a phase or an
     * id is given, the touch must have it, too. */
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
