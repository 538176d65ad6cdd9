#pragma once
#include <vector>

#include "engine/tree/Container.h"

namespace engine {

class Stage;

/** Takes touches as the window reports them and brings them to the nodes they began on. */
class TouchRouter {
public:
    void press(int id, Point position);
    void move(int id, Point position);
    void release(int id, Point position);

    /** Sends what has come in since the last frame. */
    void deliver(Stage& stage);
    /** A container takes a touch for itself: the nodes inside it hear a cancelled end, and nothing more. */
    void claim(int id, Container* container, Stage& stage);
    /** Ends the presses inside a container, but leaves it open who takes the touch. */
    void cancelInside(int id, Container* container, Stage& stage) { sendCancelled(id, container, stage); }
    /** Who has taken the touch for itself, if anybody. */
    Container* claimerOf(int id) const;
    /** Ends every touch by the program, as when the app goes to the background. */
    void cancelAll(Stage& stage);
    bool hasTouches() const { return !held.empty() || !incoming.empty(); }

private:
    struct Held {
        Touch touch;
        std::vector<Ref<Node>> path;
        Ref<Container> claimer = nullptr;
    };

    void send(Held& held, std::size_t from, std::size_t to);
    void sendCancelled(int id, Container* claimer, Stage& stage);
    std::vector<Held>::iterator find(int id);

    std::vector<Touch> incoming;
    std::vector<Held> held;
};

}  // namespace engine
