#pragma once
#include "facades/Vocabulary.h"

class VArezaControlMovable;

/** The background of Pişti's boxes: paper with thin borders. A box that can be dragged also has a strip
 * at the top. */
class PistiGround : public Control {
public:
    enum class Strip { none, movesBox };
    explicit PistiGround(Strip kind = Strip::none) : kind(kind) {}

    /** The strip at the top, or null. The owner has to call `setObjectToMove()` with the box that
     * the strip moves. */
    Ref<VArezaControlMovable> strip;

protected:
    void initialize() override;
    void draw() override;

private:
    const Strip kind;
    Ref<Image> paper, leftBorder, rightBorder, lowerBorder;
    Ref<Node> bar;
};
