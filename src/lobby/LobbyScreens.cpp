// How others reach the lobby and its header.
#include "assets/Assets.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "lobby/GirisEkraniS.h"
#include "lobby/GirisEkraniUpperLayer.h"
#include "lobby/KeywordSaloonPanelS.h"
#include "ui/players/KisiResimGostericiS.h"
#include "ui/screens/PanelSlots.h"

Ref<MainScreen> MainClassS::newGirisEkrani() { return make<GirisEkraniS>(); }
MainClassS::Ref<GirisEkraniS> MainClassS::getGirisEkrani() { return panels().get<GirisEkraniS>(); }
Ref<MainScreen> MainClassS::newGirisEkraniUpperLayer() { return make<GirisEkraniUpperLayer>(); }
MainClassS::Ref<GirisEkraniUpperLayer> MainClassS::getGirisEkraniUpperLayer() {
    return panels().get<GirisEkraniUpperLayer>();
}

void MainClassS::readGirisEkraniAhead() {
    for (const auto& screen : {panels().find<GirisEkraniS>(), panels().find<GirisEkraniUpperLayer>()})
        if (screen) screen->readAhead();
    // Our face comes with the login only. All of them share a page.
    engine::runtime().window().expect(*getTex(KisiResimGostericiS::builtInAvatar(1))->page);
}

void MainClassS::makeKeywordSaloonPanelVisible() { panels().showOnce<KeywordSaloonPanelS>(); }
void MainClassS::removeKeywordSaloonPanel() { panels().remove<KeywordSaloonPanelS>(); }

void MainClassS::removeClubsButton() { panels().tell(&GirisEkraniS::removeClubsButton); }
/** The lobby has no way into the treasure room that would have to go. */
void MainClassS::removeTreasureButton() {}

void LogicClass::userInfoArrived() {
    if (mainClass) mainClass->panels().tell(&GirisEkraniUpperLayer::userInfoArrived);
}
