#pragma once
#include "facades/Vocabulary.h"

/**
 * A sheet of white paper in the middle of the table. If there is
 * room, the four card suits are drawn at its top.
 */
class PaperNote : public Control {
public:
    /** Adapts the size of the paper to the available room, but keeps it between a smallest and a largest
     * size. */
    virtual void resizeNow(double width, double height);

protected:
    void initialize() override;
    /** Adds a centred text that is as wide as the paper. */
    Ref<Label> addText(Color color = engine::black);
    /** The top of the area for texts. It begins below the suits, or at 0 if the suits are hidden. */
    double textTop() const;

private:
    void placeGround();

    Ref<Node> ground, suits;
};
