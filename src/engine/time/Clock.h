#pragma once

namespace engine {

/**
 * The program's source of time. It advances steadily and never jumps, even if somebody
 * changes the device's clock.
 */
class Clock {
public:
    virtual ~Clock() = default;
    /** Milliseconds since 1970, UTC. */
    virtual double wallMillis() const = 0;
    /** Milliseconds since the program started. */
    virtual double runMillis() const = 0;
};

/**
 * Reads the device's clock only once, at the start. Then it adds the time that has passed, including the
 * device's sleep. Later changes of the device's clock have no effect.
 */
class SteadyClock : public Clock {
public:
    SteadyClock();
    double wallMillis() const override;
    double runMillis() const override;

private:
    double wallAtStart, countAtStart;
};

/** A clock for tests. Its time changes only when `advance` is called. */
class SteppedClock : public Clock {
public:
    explicit SteppedClock(double wallAtStart) : wallAtStart(wallAtStart) {}
    double wallMillis() const override { return wallAtStart + run; }
    double runMillis() const override { return run; }
    void advance(double millis) { run += millis; }

private:
    double wallAtStart, run = 0;
};

/** Milliseconds since 1970, by the clock of the running program. */
double wallMillis();
double runMillis();

}  // namespace engine
