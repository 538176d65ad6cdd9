#pragma once
#include <vector>

namespace engine {

/** How a scrolled content rolls on after the finger has let go, and comes back from beyond its edge. */
class ScrollMotion {
public:
    /** Where the finger was, and when. */
    void track(double place, double now);
    void forgetFinger() { trail.clear(); }
    /** Pixels a second over the last moment of the drag. */
    double fingerSpeed(double now) const;

    void roll(double from, double speed, double now);
    void glide(double from, double to, double now);
    void stop() { seconds = 0; }
    bool isMoving() const { return seconds > 0; }
    /** The content under it was found to be longer or shorter above. */
    void shift(double by) { start += by; }
    double positionAt(double now) const;
    bool isOverAt(double now) const { return now >= began + seconds; }
    /** How far it still has to go. */
    double wayLeft(double now) const;

private:
    struct Trace {
        double place, time;
    };
    std::vector<Trace> trail;
    double start = 0, way = 0, began = 0, seconds = 0;
};

}  // namespace engine
