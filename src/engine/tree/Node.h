#pragma once
#include <string>

#include "engine/drawing/Color.h"
#include "engine/tree/Emitter.h"

namespace engine {

class Container;
class Painter;
class Stage;

/** Black (or coloured) silhouette behind a node. */
struct DropShadow {
    double distance = 2;
    double angle = 0.785;
    Color color = black;
    double alpha = 0.5;
    /** Over so many pixels the edge fades. */
    double blur = 1;
    bool operator==(const DropShadow&) const = default;
};

/**
 * Anything that stands on the stage. Start reading here, then Container, then Control.
 *
 * A node is made with make<T>() and lives until it is disposed, or its parent is. `x` and `y` place its pivot
 * in the parent; `width` and `height` are its own size times its scale, whatever its rotation.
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
    /** Own size, before the scale. */
    virtual double ownWidth() const { return own.width; }
    virtual double ownHeight() const { return own.height; }

    double scale() const { return horizontalScale; }
    double scaleX() const { return horizontalScale; }
    double scaleY() const { return verticalScale; }
    void setScale(double value) { setScaleX(value), setScaleY(value); }
    void setScaleX(double value);
    void setScaleY(double value);
    /** Grows round the middle for the eye and the finger only: place and size stay as they are. */
    double zoom() const { return growth; }
    void setZoom(double value);
    double rotation() const { return angle; }
    void setRotation(double radians);
    double pivotX() const { return pivot.x; }
    double pivotY() const { return pivot.y; }
    void setPivot(Point point);
    /** Puts the pivot into the middle. */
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
    /** False takes the node out of its group's layout. */
    bool isInLayout() const { return inLayout; }
    void setInLayout(bool value);

    Container* parent() const { return up; }
    Stage* stage() const { return onStage; }
    bool isOnStage() const { return onStage != nullptr; }
    /** On the stage, and neither the node nor anything above it is hidden. */
    bool isShown() const;
    /** True for the node itself, too. */
    bool contains(const Node* other) const;
    void removeFromParent();
    /** Ends the node and all below it, at once and for good; safe inside any of its own events. */
    void dispose();

    /** From the node's own coordinates into the parent's, or the stage's. */
    Transform transform() const;
    Transform stageTransform() const;
    Point localToStage(Point point) const { return stageTransform().apply(point); }
    Point stageToLocal(Point point) const { return stageTransform().inverse().apply(point); }
    /** The upright box of the node in the coordinates of its parent, or of the stage. */
    Rectangle box() const { return transform().boxAround({0, 0, ownWidth(), ownHeight()}); }
    Rectangle stageBox() const { return stageTransform().boxAround({0, 0, ownWidth(), ownHeight()}); }

    /** The topmost visible and touchable node at a point of this node's own coordinates. */
    virtual Node* hitTest(Point local);
    void render(Painter& painter);
    /** It will soon be seen, hidden as it is now: the pages of its pictures are read on other cores. */
    void readAhead();
    /** Brings a touch to this node's listeners; the router decides who gets it. */
    void hearTouch(Event& event) { tell(event); }

    /** What the node shows, for finding it and for dumps: its text, or its texture's name. */
    virtual std::string shownText() const { return {}; }
    virtual std::string description() const { return {}; }

protected:
    virtual void paint(Painter&) {}
    /** The own size was set from outside. */
    virtual void sizeSet(Size) {}
    /** Release what the node keeps elsewhere. Subclasses go first, then call their base. */
    virtual void onDispose() {}
    /** Called when the node gets to a stage, before it is told so. */
    virtual void build() {}
    virtual void enterStage(Stage& stage);
    virtual void leaveStage();
    /** Something that is seen changed: the next frame is drawn anew. */
    void looksChanged();
    /** The box changed: groups above lay out again. */
    void boxChanged();
    Emitter* above() const override;
    /** This node, after a layout above has done what is pending. */
    const Node& settled() const;

    Size own;
    /** Sizes given from outside; what measures itself leaves them alone. */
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

/** Makes a node; add it to a parent, which then owns it. */
template <class T, class... Arguments>
Ref<T> make(Arguments&&... arguments) {
    return Ref<T>(new T(std::forward<Arguments>(arguments)...));
}

}  // namespace engine
