#pragma once
#include "engine/tree/Container.h"

namespace engine {

/**
 * A container with a size of its own and a life cycle: `initialize()` once, when it first gets to the stage;
 * `draw()` before the next frame, or before somebody reads a size, after each `invalidate()`.
 */
class Control : public Container {
public:
    bool isEnabled() const { return enabled; }
    virtual void setEnabled(bool value);
    bool isInitialized() const { return initialized; }

    void invalidate();
    /** Runs what is pending now. */
    void validate();

    double ownWidth() const override;
    double ownHeight() const override;
    Node* hitTest(Point local) override;

protected:
    /** The build step. Constructors only store values; children are made here. */
    virtual void initialize() {}
    /** Brings the children up to date with the fields. */
    virtual void draw() {}
    /** Around each layout. */
    virtual void beforeLayout() {}
    virtual void layout() {}
    virtual void afterLayout() {}
    /** Whether a redraw can change the size, as with labels and groups. */
    virtual bool measuresItself() const { return false; }

    void build() override;
    void sizeSet(Size size) override;
    void contentChanged() override {}
    void settle() const override;
    /** While the build step runs. */
    bool isBuilding() const { return building; }
    /** From the redraw until everything has its place. */
    bool isArranging() const { return validating && !arranged; }

private:
    friend class Stage;

    bool enabled = true, initialized = false, building = false, pending = false, validating = false,
         arranged = false;
};

}  // namespace engine
