#pragma once
#include "facades/Vocabulary.h"
#include "ui/lists/MItemRendererProperties.h"

/** The titles above the columns of a data grid. The header is as high as the highest title. */
class MDatagridHeader : public Control {
public:
    explicit MDatagridHeader(GridColumns columns) : columns(std::move(columns)) {}
    /** Call this after the widths of the columns or the language have changed. */
    void resizeNow();

protected:
    void initialize() override;

private:
    GridColumns columns;
    Ref<Image> ground;
    std::vector<Ref<Label>> labels;
    /** The vertical lines between the columns. */
    std::vector<Ref<Image>> columnLines;
};
