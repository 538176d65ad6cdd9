#pragma once
#include <string>

#include "engine/drawing/Color.h"
#include "engine/tree/Emitter.h"

namespace engine {

class Container;
class Painter;
class Stage;

/** A shadow behind a node. It has the shape of the node. */
struct DropShadow {
    double distance = 2;
    double angle = 0.785;
    Color color = black;
    double alpha = 0.5;
    /** The width of the soft edge, in design units. */
    double blur = 1;
    bool operator==(const DropShadow&) const = default;
};

/**
 * Anything that can be shown on the stage. Start reading here, then Container, then Control.
 *
 * A node is created with make<T>() and lives until the node or its parent is disposed. `x` and `y` are the
 * place of its pivot in the parent. `width` and `height` are its own size times its scale. They don't
 * depend on its rotation.
 */
class Node : public Emitter {
public:
    Node();
    ~Node() override;

    double x() const { return settled().place.x; }
    double y() const { return settled().place.y; }
    Point position() const { return settled().place; }
    void setX(double value) { moveTo({value, place.y}); }
    void setY(double value) { moveTo({place.x, value}); }
    virtual void moveTo(Point position);

    double width() const { return settled().ownWidth() * std::abs(horizontalScale); }
    double height() const { return settled().ownHeight() * std::abs(verticalScale); }
    void setWidth(double width);
    void setHeight(double height);
    void resizeTo(Size size) { setWidth(size.width), setHeight(size.height); }
    /** The width of the node before it is scaled. */
    virtual double ownWidth() const { return own.width; }
    virtual double ownHeight() const { return own.height; }

    double scale() const { return horizontalScale; }
    double scaleX() const { return horizontalScale; }
    double scaleY() const { return verticalScale; }
    void setScale(double value) { setScaleX(value), setScaleY(value); }
    void setScaleX(double value);
    void setScaleY(double value);
    /** The factor by which the node is enlarged around its middle, for drawing and for touches. The layout
     * ignores this factor. */
    double zoom() const { return growth; }
    void setZoom(double value);
    double rotation() const { return angle; }
    void setRotation(double radians);
    double pivotX() const { return pivot.x; }
    double pivotY() const { return pivot.y; }
    void setPivot(Point point);
    /** Puts the pivot into the middle of the node. */
    void alignPivot() { setPivot({ownWidth() / 2, ownHeight() / 2}); }

    double alpha() const { return opacity; }
    void setAlpha(double value);
    bool isVisible() const { return visible; }
    void setVisible(bool value);
    bool isTouchable() const { return touchable; }
    void setTouchable(bool value) { touchable = value; }
    const std::string& name() const { return givenName; }
    void setName(std::string name) { givenName = std::move(name); }
    const std::optional<DropShadow>& shadow() const { return dropShadow; }
    void setShadow(std::optional<DropShadow> shadow);
    /** If false, the layout of the group ignores this node. */
    bool isInLayout() const { return inLayout; }
    void setInLayout(bool value);

    Container* parent() const { return up; }
    Stage* stage() const { return onStage; }
    bool isOnStage() const { return onStage != nullptr; }
    /** True if the node is on the stage, and neither the node nor any of its parents is hidden. */
    bool isShown() const;
    /** True if the other node is inside this node, or is this node itself. */
    bool contains(const Node* other) const;
    void removeFromParent();
    /** Ends the node and everything in it for good. Handlers of the node's own events may call this, too. */
    void dispose();

    /** Converts the node's own coordinates into those of its parent. `stageTransform` converts them into
     * those of the stage. */
    Transform transform() const;
    Transform stageTransform() const;
    Point localToStage(Point point) const { return stageTransform().apply(point); }
    Point stageToLocal(Point point) const { return stageTransform().inverse().apply(point); }
    /** The upright rectangle around the node, in the coordinates of its parent. `stageBox` uses
     * those of the stage. */
    Rectangle box() const { return transform().boxAround({0, 0, ownWidth(), ownHeight()}); }
    Rectangle stageBox() const { return stageTransform().boxAround({0, 0, ownWidth(), ownHeight()}); }

    /** The topmost visible and touchable node at a point. The point is in this node's own coordinates. */
    virtual Node* hitTest(Point local);
    void render(Painter& painter);
    /** Prepares a hidden node that will soon be shown. The window reads the texture pages of its
     * pictures on other cores. */
    void readAhead();
    /** Passes a touch to this node's listeners. TouchRouter decides which nodes receive it. */
    void hearTouch(Event& event) { tell(event); }

    /** The text that the node shows, by which tests can find it. `description` is the name of its texture. */
    virtual std::string shownText() const { return {}; }
    virtual std::string description() const { return {}; }

protected:
    virtual void paint(Painter&) {}
    /** Called when the width or the height of the node is set. */
    virtual void sizeSet(Size) {}
    /** Called once when the node is disposed. Override this to cancel downloads, to remove observers or to
     * dispose nodes without a parent. Call the function of the base class at the end. */
    virtual void onDispose() {}
    /** Called when the node enters a stage, before the event `addedToStage` is sent. */
    virtual void build() {}
    virtual void enterStage(Stage& stage);
    virtual void leaveStage();
    /** Requests a new frame, because something visible has changed. */
    void looksChanged();
    /** Informs the node's parents that its box has changed, so that groups arrange their children again. */
    void boxChanged();
    Emitter* above() const override;
    /** Runs the pending layouts of the parents, so that this node has its final place and
     * size. Returns the node. */
    const Node& settled() const;

    Size own;
    /** True if the size was set from outside. A control that measures itself doesn't change such a size. */
    bool isWidthSet = false, isHeightSet = false;

private:
    friend class Container;
    friend class Runtime;

    void disposeTree();

    Container* up = nullptr;
    Stage* onStage = nullptr;
    Point place, pivot;
    double horizontalScale = 1, verticalScale = 1, growth = 1, angle = 0, opacity = 1;
    bool visible = true, touchable = true, inLayout = true;
    std::string givenName;
    std::optional<DropShadow> dropShadow;
};

/** Creates a node. Add the node to a parent, which then owns it. */
template <class T, class... Arguments>
Ref<T> make(Arguments&&... arguments) {
    return Ref<T>(new T(std::forward<Arguments>(arguments)...));
}

}  // namespace engine
