#pragma once
#include "ui/lists/MItemRendererBase.h"
#include "ui/lists/MItemRendererProperties.h"

/** The row of a data grid behind its cells: ground, lines and touches. */
class MItemBgRenderer : public MItemRendererBase {
public:
    explicit MItemBgRenderer(GridColumns columns);

protected:
    void initialize() override;
    void draw() override;

private:
    GridColumns columns;
    Ref<Image> plain, pressed, bottomEdge;
    /** One before each column but the first. */
    std::vector<Ref<Image>> columnLines;
};
