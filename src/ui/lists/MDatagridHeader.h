#pragma once
#include "facades/Vocabulary.h"
#include "ui/lists/MItemRendererProperties.h"

/** The titles above the columns. As high as they are. */
class MDatagridHeader : public Control {
public:
    explicit MDatagridHeader(GridColumns columns) : columns(std::move(columns)) {}
    /** After the widths have changed, or the language. */
    void resizeNow();

protected:
    void initialize() override;

private:
    GridColumns columns;
    Ref<Image> ground;
    std::vector<Ref<Label>> labels;
    /** One before each column but the first. */
    std::vector<Ref<Image>> columnLines;
};
