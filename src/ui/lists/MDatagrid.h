#pragma once
#include "facades/Vocabulary.h"
#include "ui/lists/MItemRendererProperties.h"

class MDatagridHeader;

/**
 * A table of the Pişti screens: titles, and rows that scroll as one. A pick arrives as `longPress` from an
 * MItemBgRenderer, whose data is the row's record.
 */
class MDatagrid : public Control {
public:
    explicit MDatagrid(std::vector<MItemRendererProperties> columns);

    /** The rows; all columns follow its changes. */
    Collection& getListDataProvider() { return *records; }
    /** Somebody else keeps the rows; only before the grid gets to the stage. */
    void setListDataProvider(std::shared_ptr<Collection> rows) { records = std::move(rows); }
    void removeAllDpData() { records->removeAll(); }
    /** Call both after the grid's size was set; drawing does it, too. */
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
    /** Below the cells: it alone takes touches and scrolls. */
    Ref<List> backgroundList;
    /** One for each column. */
    std::vector<Ref<List>> frontLists;
};
