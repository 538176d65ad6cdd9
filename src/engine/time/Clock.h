#pragma once

namespace engine {

/** Where time comes from. Both go on by the same steady count, so that nobody can set them back. */
class Clock {
public:
    virtual ~Clock() = default;
    /** Milliseconds since 1970, UTC. */
    virtual double wallMillis() const = 0;
    /** Milliseconds since the program started. */
    virtual double runMillis() const = 0;
};

/** Reads the wall clock once, then counts on through device sleep, whatever the device's clock is set to. */
class SteadyClock : public Clock {
public:
    SteadyClock();
    double wallMillis() const override;
    double runMillis() const override;

private:
    double wallAtStart, countAtStart;
};

/** Stands still until it is told to go on. */
class SteppedClock : public Clock {
public:
    explicit SteppedClock(double wallAtStart) : wallAtStart(wallAtStart) {}
    double wallMillis() const override { return wallAtStart + run; }
    double runMillis() const override { return run; }
    void advance(double millis) { run += millis; }

private:
    double wallAtStart, run = 0;
};

/** The running program's clock. */
double wallMillis();
double runMillis();

}  // namespace engine
