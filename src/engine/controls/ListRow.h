#pragma once
#include "engine/controls/Collection.h"
#include "engine/tree/Group.h"

namespace engine {

class List;

/**
 * One row of a list. Rows are reused for other records, so commitData() has to set every element again. The
 * row's size depends on the elements in its layout. An element that is as large as the row therefore has to
 * be its background, or must be excluded from the layout.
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
    /** Selects this row in its list, or no row at all. The row sends `change`, which doesn't bubble. */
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
