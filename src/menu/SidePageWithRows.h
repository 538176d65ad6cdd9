#pragma once
#include "menu/SidePage.h"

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
