// The saloon screen and its panels in the screen manager.
#include "facades/MainClassS.h"
#include "saloon/MasaAcmaEkraniOkeyS.h"
#include "saloon/SaloonEkraniS.h"
#include "ui/screens/PanelSlots.h"

Ref<MainScreen> MainClassS::newSaloonEkrani() { return make<SaloonEkraniS>(); }
MainClassS::Ref<SaloonEkraniS> MainClassS::getSaloonEkrani() { return panels().get<SaloonEkraniS>(); }

void MainClassS::makeMasaAcmaEkraniOkeyVisible() { panels().showOnce<MasaAcmaEkraniOkeyS>(); }
void MainClassS::removeMasaAcmaEkraniOkey() { panels().remove<MasaAcmaEkraniOkeyS>(); }
