#pragma once
#include "engine/tree/Container.h"

namespace engine {

/**
 * A container with its own size and a life cycle. `initialize()` runs once, when the control enters the
 * stage for the first time. After `invalidate()`, `draw()` runs before the next frame, or earlier if
 * somebody reads the size.
 */
class Control : public Container {
public:
    bool isEnabled() const { return enabled; }
    virtual void setEnabled(bool value);
    bool isInitialized() const { return initialized; }

    void invalidate();
    /** Runs a pending redraw now, instead of before the next frame. */
    void validate();

    double ownWidth() const override;
    double ownHeight() const override;
    Node* hitTest(Point local) override;

protected:
    /** Override this to create the children. Constructors only store values. */
    virtual void initialize() {}
    /** Override this to update the children after the control's data has changed. */
    virtual void draw() {}
    /** Override this to resize children before the layout places them. */
    virtual void beforeLayout() {}
    virtual void layout() {}
    virtual void afterLayout() {}
    /** True if a redraw can change the control's size, as with labels and groups. */
    virtual bool measuresItself() const { return false; }

    void build() override;
    void sizeSet(Size size) override;
    void contentChanged() override {}
    void settle() const override;
    /** True while `initialize()` runs. */
    bool isBuilding() const { return building; }
    /** True from the start of a redraw until its layout is finished. */
    bool isArranging() const { return validating && !arranged; }

private:
    friend class Stage;

    bool enabled = true, initialized = false, building = false, pending = false, validating = false,
         arranged = false;
};

}  // namespace engine
