#pragma once
#include "engine/controls/Collection.h"
#include "engine/tree/Group.h"

namespace engine {

class List;

/**
 * One row of a list. Rows are reused: commitData() sets every element anew from the record. What has to be as
 * large as the row goes into its background, or out of its layout.
 */
class ListRow : public Group {
public:
    const Record& record() const { return shownRecord; }
    /** The record as one of its own kind, or nothing. */
    template <class T>
    std::shared_ptr<T> data() const {
        return shownRecord.as<T>();
    }
    /** Its place in the collection. */
    int index() const { return place; }
    bool isSelected() const { return selected; }
    /** Makes it the list's selected row, or none; the row sends `change`, which doesn't bubble. */
    void setSelected(bool value);
    List* list() const { return owner.get(); }

    /** Over its whole size. */
    Node* hitTest(Point local) override { return Control::hitTest(local); }

protected:
    virtual void commitData() {}
    void draw() override;
    /** Asks for commitData() before the next frame. */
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
