#pragma once
#include "facades/Vocabulary.h"

/** A sheet of white paper in the middle of the table, with the four suits at its head where there is room. */
class PaperNote : public Control {
public:
    /** Fits itself into that room, within limits. */
    virtual void resizeNow(double width, double height);

protected:
    void initialize() override;
    /** Black and centred, as wide as the paper. */
    Ref<Label> addText(Color color = engine::black);
    /** From here on there is room below the suits. */
    double textTop() const;

private:
    void placeGround();

    Ref<Node> ground, suits;
};
