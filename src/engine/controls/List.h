#pragma once
#include "engine/controls/ListRow.h"
#include "engine/controls/ScrollContainer.h"

namespace engine {

/**
 * Shows a collection, one row a record, and makes rows only for what is in view. A row follows its record
 * when the collection is sorted or filled anew; one that gets another record leaves the stage first, so that
 * a press on it can't open somebody else.
 */
class List : public ScrollContainer {
public:
    using RowFactory = std::function<Ref<ListRow>()>;

    List();

    void setRowFactory(RowFactory factory);
    void setCollection(std::shared_ptr<Collection> collection);
    Collection& collection() const { return *records; }

    /** Rows one under the other, stretched or aligned across, */
    void setLayout(const VerticalLayout& layout);
    /** or several beside each other. */
    void setLayout(const TiledLayout& layout);

    /** Shows the other's collection with own rows, each beside the other's, and moves with it. */
    void follow(const Ref<List>& other);

    /** The record at that place, or -1. Sends `change` when another one is selected. */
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
    /** Items from the first to before the last. */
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
    /** Rows that were never in view are taken to be as high as the first that was. */
    double usualHeight = 50;
    bool isUsualMeasured = false;
    std::vector<Ref<ListRow>> shown, spare;
    Record selected;
    Ref<List> leader;
    std::vector<Ref<List>> followers;
};

}  // namespace engine
