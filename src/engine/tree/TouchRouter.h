#pragma once
#include <vector>

#include "engine/tree/Container.h"

namespace engine {

class Stage;

/** Receives touches from the window, and passes them to the nodes on which they began. */
class TouchRouter {
public:
    void press(int id, Point position);
    void move(int id, Point position);
    void release(int id, Point position);

    /** Passes on the touches that have arrived since the last frame. */
    void deliver(Stage& stage);
    /** Lets a container take over a touch, for example for scrolling. For the nodes inside the container, the
     * touch ends as cancelled. */
    void claim(int id, Container* container, Stage& stage);
    /** Cancels the touch for the nodes inside the container. A container can still take
     * over the touch later. */
    void cancelInside(int id, Container* container, Stage& stage) { sendCancelled(id, container, stage); }
    /** The container that has taken over the touch, or null. */
    Container* claimerOf(int id) const;
    /** Cancels every touch, for example when the app becomes inactive. */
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
