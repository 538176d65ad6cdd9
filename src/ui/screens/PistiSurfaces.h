// Backgrounds of Pişti's screens and boxes.
#pragma once
#include "facades/Vocabulary.h"

/** The felt behind Pişti's screens. Its picture is centred and always covers the whole stage. */
class FeltGround : public Control {
protected:
    void initialize() override;

private:
    void fitStage();

    Ref<Image> felt;
};

/** Creates the paper-coloured background of rows, boxes and questions. */
Ref<Image> makePaper();
/** Creates a line between two rows or columns on a paper. */
Ref<Image> makePaperLine();

/** A navy blue bar with a thin golden line at one edge. It is used at the top and the bottom of screens and
 * for the titles of boxes. */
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
