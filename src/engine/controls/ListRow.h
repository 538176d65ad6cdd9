#pragma once
#include "engine/controls/Collection.h"
#include "engine/tree/Group.h"

namespace engine {

class List;

/**
 * One row of a list. Rows are reused for other records, so commitData() has to set every element again.
 *
 * The row is as large as the elements in its layout need. An element that takes its own size from the row
 * must therefore not be in the layout. Use it as the row's background, or exclude it from the layout.
 */
class ListRow : public Group {
public:
    const Record& record() const { return shownRecord; }
    /** The record as an object of type T, or null if it has another type. */
    template <class T>
    std::shared_ptr<T> data() const {
        return shownRecord.as<T>();
    }
    /** The record's index in the collection. */
    int index() const { return place; }
    bool isSelected() const { return selected; }
    /** With true, selects this row in its list. With false, no row of the list is selected any more. Each row
     * that is changed by this call sends `change`, which doesn't bubble. */
    void setSelected(bool value);
    List* list() const { return owner.get(); }

    /** The whole area of the row takes touches, also between its elements. */
    Node* hitTest(Point local) override { return Control::hitTest(local); }

protected:
    virtual void commitData() {}
    void draw() override;
    /** Makes the row call commitData() again before the next frame. */
    void refresh();

private:
    friend class List;

    void show(const Record& record, int index, bool isSelected);
    void markSelected(bool value);

    Ref<List> owner;
    Record shownRecord;
    int place = -1;
    bool selected = false, isOutdated = true;
};

}  // namespace engine
