// What Pişti's screens stand on.
#pragma once
#include "facades/Vocabulary.h"

/** The felt behind everything: it covers the stage and shows its middle, whatever the window's shape. */
class FeltGround : public Control {
protected:
    void initialize() override;

private:
    void fitStage();

    Ref<Image> felt;
};

/** Rows, boxes and questions are written on it. */
Ref<Image> makePaper();
/** Between the rows and columns of a paper. */
Ref<Image> makePaperLine();

/** A navy bar with a thin gold line at one edge: the top bar, the strips at the foot, the heads of papers. */
class NavyBar : public Control {
public:
    enum class GoldLine { atTop, atFoot };
    explicit NavyBar(GoldLine line) : goldAt(line) {}

protected:
    void initialize() override;
    void draw() override;

private:
    const GoldLine goldAt;
    Ref<Image> ground, gold;
};
