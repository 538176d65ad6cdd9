#pragma once
#include <vector>

namespace engine {

/**
 * Computes how scrolled content rolls on after the finger was lifted, and how it returns from
 * beyond its edge.
 */
class ScrollMotion {
public:
    /** Records the place of the finger at the time `now`. */
    void track(double place, double now);
    void forgetFinger() { trail.clear(); }
    /** The finger's speed during the last moment of the drag, in design units per second. */
    double fingerSpeed(double now) const;

    void roll(double from, double speed, double now);
    void glide(double from, double to, double now);
    void stop() { seconds = 0; }
    bool isMoving() const { return seconds > 0; }
    /** Moves the start of the movement, because content above the view has become longer or shorter. */
    void shift(double by) { start += by; }
    double positionAt(double now) const;
    bool isOverAt(double now) const { return now >= began + seconds; }
    /** The distance that the content still has to roll. */
    double wayLeft(double now) const;

private:
    struct Trace {
        double place, time;
    };
    std::vector<Trace> trail;
    double start = 0, way = 0, began = 0, seconds = 0;
};

}  // namespace engine
