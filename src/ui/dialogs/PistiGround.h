#pragma once
#include "facades/Vocabulary.h"

class VArezaControlMovable;

/** What Pişti's boxes stand on: paper, with thin borders and, if the box can be dragged, a strip on top. */
class PistiGround : public Control {
public:
    enum class Strip { none, movesBox };
    explicit PistiGround(Strip kind = Strip::none) : kind(kind) {}

    /** Whoever has one tells it what to move. */
    Ref<VArezaControlMovable> strip;

protected:
    void initialize() override;
    void draw() override;

private:
    const Strip kind;
    Ref<Image> paper, leftBorder, rightBorder, lowerBorder;
    Ref<Node> bar;
};
