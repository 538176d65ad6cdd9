#include "menu/SidePage.h"

#include "menu/UstPanelS.h"
#include "settings/PersistentData.h"

void SidePage::resizeNow() {
    moveTo({UstPanelS::panelX, UstPanelS::panelY});
    resizeTo({UstPanelS::panelWidth, UstPanelS::panelHeight});
    if (PersistentData::languageChangeInProgress) setTexts();
}
