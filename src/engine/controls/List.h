#pragma once
#include "engine/controls/ListRow.h"
#include "engine/controls/ScrollContainer.h"

namespace engine {

/**
 * Shows a collection, with one row for each record. Only the rows in view are made.
 *
 * After the collection was sorted or filled again, a row still shows the same record. A row is taken off
 * the stage before it gets another record. This cancels a press on the row, which could otherwise open
 * the wrong record.
 */
class List : public ScrollContainer {
public:
    using RowFactory = std::function<Ref<ListRow>()>;

    List();

    void setRowFactory(RowFactory factory);
    void setCollection(std::shared_ptr<Collection> collection);
    Collection& collection() const { return *records; }

    /** Places the rows below each other. They can be stretched to the list's width or aligned within it. */
    void setLayout(const VerticalLayout& layout);
    /** Places several rows beside each other, as tiles. */
    void setLayout(const TiledLayout& layout);

    /** Shows the same collection as another list and scrolls with it. Each row is placed beside the other
     * list's row for the same record. */
    void follow(const Ref<List>& other);

    /** Selects the record at this index, or none with -1. Sends `change` if another record
     * is selected now. */
    void setSelectedIndex(int index);
    int selectedIndex() const;
    /** Draws every row in view again. */
    void refreshRows();
    /** The rows in view, in order. */
    std::vector<Ref<ListRow>> rows() const {
        settle();
        return shown;
    }

protected:
    double fitContent() override;
    void onDispose() override;

private:
    struct Item {
        Record record;
        std::optional<double> height;
    };
    /** A range of items. `to` is the index after the last one. */
    struct Span {
        std::size_t from, to;
    };

    void collectionChanged();
    void takeRecords();
    double stack();
    double fitBesideLeader();
    Span itemsInView(double length) const;
    void assignRows(Span view, bool areOutdated);
    Ref<ListRow> takeRow();
    void placeRows();
    bool measureRows();
    std::size_t steadyLine(Span view) const;
    std::size_t columns() const { return static_cast<std::size_t>(arrangement.columns); }

    RowFactory makeRow;
    std::shared_ptr<Collection> records;
    TiledLayout arrangement;
    Align across = Align::start;
    bool fillsWidth = true, isStretched = false, isOutdated = true;

    std::vector<Item> items;
    std::vector<double> heights, lineTops;
    /** The assumed height of rows that were never in view. It is the height of the first row
     * that was measured. */
    double usualHeight = 50;
    bool isUsualMeasured = false;
    std::vector<Ref<ListRow>> shown, spare;
    Record selected;
    Ref<List> leader;
    std::vector<Ref<List>> followers;
};

}  // namespace engine
