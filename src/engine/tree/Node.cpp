#include "engine/tree/Node.h"

#include "engine/Runtime.h"
#include "engine/drawing/Canvas.h"
#include "engine/drawing/Painter.h"
#include "engine/tree/Container.h"
#include "engine/tree/Stage.h"

namespace engine {

Node::Node() { Runtime::nodeMade(this); }

Node::~Node() { Runtime::nodeGone(this); }

const Node& Node::settled() const {
    if (up) up->settle();
    return *this;
}

Emitter* Node::above() const { return up; }

void Node::looksChanged() {
    // Changes in hidden nodes need no new frame, for example in the lobby during a game.
    if (onStage && isShown()) onStage->needsDrawing = true;
}

void Node::boxChanged() {
    looksChanged();
    if (up && inLayout) up->contentChanged();
}

void Node::moveTo(Point position) {
    if (position == place) return;
    place = position;
    boxChanged();
}

void Node::setWidth(double width) {
    const double wanted = horizontalScale == 0 ? width : width / std::abs(horizontalScale);
    isWidthSet = true;
    sizeSet({wanted, own.height});
    if (wanted == own.width) return;
    own.width = wanted;
    boxChanged();
}

void Node::setHeight(double height) {
    const double wanted = verticalScale == 0 ? height : height / std::abs(verticalScale);
    isHeightSet = true;
    sizeSet({own.width, wanted});
    if (wanted == own.height) return;
    own.height = wanted;
    boxChanged();
}

void Node::setScaleX(double value) {
    if (value == horizontalScale) return;
    horizontalScale = value;
    boxChanged();
}

void Node::setScaleY(double value) {
    if (value == verticalScale) return;
    verticalScale = value;
    boxChanged();
}

void Node::setZoom(double value) {
    if (value == growth) return;
    growth = value;
    looksChanged();
}

void Node::setRotation(double radians) {
    if (radians == angle) return;
    angle = radians;
    looksChanged();
}

void Node::setPivot(Point point) {
    if (point == pivot) return;
    pivot = point;
    looksChanged();
}

void Node::setAlpha(double value) {
    if (value == opacity) return;
    opacity = value;
    looksChanged();
}

void Node::setVisible(bool value) {
    if (value == visible) return;
    visible = value;
    if (!onStage) return;
    if (value) onStage->hasShownNodes = true;
    onStage->needsDrawing = true;
}

void Node::setShadow(std::optional<DropShadow> shadow) {
    if (shadow == dropShadow) return;
    dropShadow = shadow;
    looksChanged();
}

void Node::setInLayout(bool value) {
    if (value == inLayout) return;
    inLayout = value;
    if (up) up->contentChanged();
}

bool Node::isShown() const {
    for (const Node* each = this; each; each = each->up)
        if (!each->visible) return false;
    return isOnStage();
}

bool Node::contains(const Node* other) const {
    while (other && other != this) other = other->up;
    return other == this;
}

void Node::removeFromParent() {
    if (up) up->remove(this);
}

void Node::dispose() {
    if (!isAlive()) return;
    const Ref<Node> self(this);
    if (up) up->remove(this);
    if (!self) return;  // a listener of the removal has already disposed this node
    disposeTree();
    Runtime::bury(this);
}

void Node::disposeTree() {
    if (!isAlive()) return;
    onDispose();
    if (auto* container = dynamic_cast<Container*>(this)) {
        const auto asTheyWere = container->children;
        for (Node* child : asTheyWere) child->disposeTree();
        if (container->masking) container->masking->dispose();
    }
    endLife();
    endListeners();
}

Transform Node::transform() const {
    const Point at = position();
    Transform result;
    if (angle == 0) {
        result = {horizontalScale, 0, 0, verticalScale, 0, 0};
    } else {
        const double cosine = std::cos(angle), sine = std::sin(angle);
        result = {cosine * horizontalScale,
                  sine * horizontalScale,
                  -sine * verticalScale,
                  cosine * verticalScale,
                  0,
                  0};
    }
    result.x = at.x - result.a * pivot.x - result.c * pivot.y;
    result.y = at.y - result.b * pivot.x - result.d * pivot.y;
    if (growth == 1) return result;
    const double spread = (1 - growth) / 2;
    return result * Transform{growth, 0, 0, growth, ownWidth() * spread, ownHeight() * spread};
}

Transform Node::stageTransform() const {
    Transform result = transform();
    for (const Node* each = up; each; each = each->up) result = each->transform() * result;
    return result;
}

Node* Node::hitTest(Point local) {
    if (!visible || !touchable) return nullptr;
    return Rectangle{0, 0, ownWidth(), ownHeight()}.contains(local) ? this : nullptr;
}

void Node::render(Painter& painter) {
    if (!visible || opacity <= 0) return;
    const Painter::Scope scope(painter, transform(), opacity);
    if (dropShadow && !painter.paintsSilhouette()) {
        // The shadow consists of the node's own pictures in one colour. They are painted four times, slightly
        // apart, so that the edge looks soft.
        for (const Point layer : {Point{-0.5, -0.5}, {0.5, -0.5}, {-0.5, 0.5}, {0.5, 0.5}}) {
            const Painter::Silhouette silhouette(painter, *dropShadow, layer);
            paint(painter);
        }
    }
    paint(painter);
}

void Node::readAhead() {
    Painter planned;
    planned.begin(runtime().window().size(), {}, runtime().stage().pixelsPerUnit());
    paint(planned);
    for (const Batch& batch : planned.batches()) runtime().window().expect(*batch.page);
}

void Node::enterStage(Stage& stage) {
    onStage = &stage;
    build();
    if (onStage != &stage) return;  // the build step has removed the node from the stage again
    send(Event::addedToStage);
}

void Node::leaveStage() {
    if (!onStage) return;
    onStage->needsDrawing = true;
    onStage = nullptr;
    send(Event::removedFromStage);
}

}  // namespace engine
