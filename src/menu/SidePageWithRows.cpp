#include "menu/SidePageWithRows.h"

#include "ui/MStaticPlumo.h"

void SidePageWithRows::initialize() {
    list = add(MStaticPlumo::getScrollContainer());
    list->content().setLayout(VerticalLayout{.stretchAcross = true});
}

void SidePageWithRows::resizeNow() {
    SidePage::resizeNow();
    list->resizeTo({ownWidth(), ownHeight()});
}
