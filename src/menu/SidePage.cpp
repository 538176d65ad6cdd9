#include "menu/SidePage.h"

#include "facades/Start.h"
#include "menu/UstPanelS.h"
#include "settings/PersistentData.h"
#include "ui/MStaticPlumo.h"

void SidePage::resizeNow() {
    moveTo({UstPanelS::panelX, UstPanelS::panelY});
    resizeTo({Start::sV(UstPanelS::panelWidth), UstPanelS::getPanelHeight(stage()->height())});
    if (PersistentData::languageChangeInProgress) setTexts();
}

void SidePageWithRows::initialize() {
    list = add(MStaticPlumo::getScrollContainer());
    list->content().setLayout(VerticalLayout{.stretchAcross = true});
}

void SidePageWithRows::resizeNow() {
    SidePage::resizeNow();
    list->resizeTo({ownWidth(), ownHeight()});
}
