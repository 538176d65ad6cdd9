// The function of MainClassS that updates the shops. Code in every folder may call it.
#include "facades/MainClassS.h"
#include "menu/SidePage.h"
#include "menu/UstPanelS.h"
#include "menu/shop/MagazaAbilityBuyOkeyS.h"
#include "ui/screens/PanelSlots.h"

void MainClassS::refreshShop() {
    const auto sidePanel = getUstPanel();
    if (const auto page = sidePanel ? sidePanel->getMagazaPanel() : nullptr) page->refreshStates();
    panels().tell(&MagazaAbilityBuyOkeyS::refreshCurrentMenu);
}
