// The functions of MainClassS for the side panel. Code in every folder may call them.
#include "facades/MainClassS.h"
#include "facades/Start.h"
#include "menu/LandscapeSidePanel.h"
#include "menu/PistiSidePanel.h"
#include "menu/UstPanelMenuS.h"
#include "menu/UstPanelS.h"
#include "ui/screens/PanelSlots.h"

Ref<MainScreen> MainClassS::newUstPanel(const Ref<UstBilgiEkraniS>& topBar) {
    if (Start::isHorizontalNewUI) return make<LandscapeSidePanel>();
    return make<PistiSidePanel>(topBar);
}
MainClassS::Ref<UstPanelS> MainClassS::getUstPanel() { return panels().get<UstPanelS>(); }

void MainClassS::updateStateDependentButtons() { panels().tell(&UstPanelS::updateStateDependentButtons); }
void MainClassS::refreshMenuPage() {
    if (const auto panel = getUstPanel()) panel->getMenuPanel()->refreshStates();
}
void MainClassS::refreshAccountPage() {
    const auto panel = getUstPanel();
    if (const auto page = panel ? panel->getOptionsPanel() : nullptr) page->refreshStates();
}
void MainClassS::refreshSoundPage() {
    const auto panel = getUstPanel();
    if (const auto page = panel ? panel->getSoundOptionsPanel() : nullptr) page->refreshStates();
}
