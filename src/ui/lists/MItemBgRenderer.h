#pragma once
#include "ui/lists/MItemRendererBase.h"
#include "ui/lists/MItemRendererProperties.h"

/** The part of a data grid's row that is behind the cells. It draws the background and the lines of the row
 * and reacts to touches. */
class MItemBgRenderer : public MItemRendererBase {
public:
    explicit MItemBgRenderer(GridColumns columns);

protected:
    void initialize() override;
    void draw() override;

private:
    GridColumns columns;
    Ref<Image> plain, pressed, bottomEdge;
    /** The vertical lines between the columns. */
    std::vector<Ref<Image>> columnLines;
};
