#pragma once
#include "facades/Vocabulary.h"
#include "ui/lists/MItemRendererProperties.h"

class MDatagridHeader;

/**
 * A table in Pişti's screens with a title for each column. All columns scroll together. When a player taps a
 * row, an MItemBgRenderer sends `longPress`. The data of this renderer is the record of the row.
 */
class MDatagrid : public Control {
public:
    explicit MDatagrid(std::vector<MItemRendererProperties> columns);

    /** The records that are shown as rows. A change of this collection updates all columns. */
    Collection& getListDataProvider() { return *records; }
    /** Shows the records of this collection instead of the grid's own records. Call this before the grid is
     * added to the stage. */
    void setListDataProvider(std::shared_ptr<Collection> rows) { records = std::move(rows); }
    void removeAllDpData() { records->removeAll(); }
    /** Call this and then `repositionLists()` if the columns have to fit a new size of the grid at once.
     * Otherwise both are called when the grid is drawn. */
    void calculateRenderPropertiesWidths();
    void repositionLists();
    /** Draws every cell again. */
    void invalidateSpecial();

    const std::vector<MItemRendererProperties>& columnsInUse() const { return *columns; }

protected:
    void initialize() override;
    void draw() override;

private:
    GridColumns columns;
    std::shared_ptr<Collection> records = std::make_shared<Collection>();
    Ref<MDatagridHeader> header;
    /** The list behind the cells. Only this list reacts to touches. The lists of the cells scroll with it. */
    Ref<List> backgroundList;
    /** The lists of the cells, one for each column. */
    std::vector<Ref<List>> frontLists;
};
