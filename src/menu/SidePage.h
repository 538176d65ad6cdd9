#pragma once
#include "facades/Vocabulary.h"

/** A page of the side panel. It is as large as the panel tells and lives while it is chosen. */
class SidePage : public Control {
public:
    /** Takes the panel's present room; while the language changes, it takes its texts anew, too. */
    virtual void resizeNow();
    /** What the page shows was changed elsewhere. */
    virtual void refreshStates() {}

protected:
    virtual void setTexts() {}
};

/** A page of rows, one below the other, that scrolls when they are too many. */
class SidePageWithRows : public SidePage {
public:
    void resizeNow() override;

protected:
    void initialize() override;
    template <class Row>
    Ref<Row> addRow(const Ref<Row>& row) {
        return list->content().add(row);
    }

private:
    Ref<ScrollContainer> list;
};
