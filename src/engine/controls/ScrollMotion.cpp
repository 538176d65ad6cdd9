#include "engine/controls/ScrollMotion.h"

#include <algorithm>
#include <cmath>

namespace engine {
namespace {

constexpr double trailSeconds = 0.1;
constexpr double rollSeconds = 1;
constexpr double returnSeconds = 0.3;

}  // namespace

void ScrollMotion::track(double place, double now) {
    std::erase_if(trail, [now](const Trace& each) { return each.time < now - trailSeconds; });
    trail.push_back({place, now});
}

double ScrollMotion::fingerSpeed(double now) const {
    const auto recent =
        std::ranges::find_if(trail, [now](const Trace& each) { return each.time >= now - trailSeconds; });
    if (recent == trail.end() || now <= recent->time) return 0;
    return (trail.back().place - recent->place) / (now - recent->time);
}

void ScrollMotion::roll(double from, double speed, double now) {
    start = from;
    // The movement starts at three times its average speed. The distance is therefore divided by 3, so that
    // the content starts as fast as the finger was.
    way = speed * rollSeconds / 3;
    began = now;
    seconds = rollSeconds;
}

void ScrollMotion::glide(double from, double to, double now) {
    start = from;
    way = to - from;
    began = now;
    seconds = returnSeconds;
}

double ScrollMotion::positionAt(double now) const {
    const double left = isMoving() ? std::clamp(1 - (now - began) / seconds, 0.0, 1.0) : 0;
    return start + way * (1 - left * left * left);
}

double ScrollMotion::wayLeft(double now) const {
    return isMoving() ? std::abs(start + way - positionAt(now)) : 0;
}

}  // namespace engine
