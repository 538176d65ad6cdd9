#pragma once
#include "menu/SidePage.h"

/** A page with rows below each other. It can be scrolled when the rows need more space than there is. */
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
