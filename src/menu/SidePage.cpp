#include "menu/SidePage.h"

#include "facades/Start.h"
#include "menu/UstPanelS.h"
#include "settings/PersistentData.h"

void SidePage::resizeNow() {
    moveTo({UstPanelS::panelX, UstPanelS::panelY});
    resizeTo({Start::sV(UstPanelS::panelWidth), UstPanelS::getPanelHeight(stage()->height())});
    if (PersistentData::languageChangeInProgress) setTexts();
}
