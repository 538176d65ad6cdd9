// Functions of the screen manager for the lobby and its header.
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
    // Loads the texture page of the avatars in advance. Our own avatar isn't known before the login, but
    // all avatars are on the same page.
    engine::runtime().window().expect(*getTex(KisiResimGostericiS::builtInAvatar(1))->page);
}

void MainClassS::makeKeywordSaloonPanelVisible() { panels().showOnce<KeywordSaloonPanelS>(); }
void MainClassS::removeKeywordSaloonPanel() { panels().remove<KeywordSaloonPanelS>(); }

void MainClassS::removeClubsButton() { panels().tell(&GirisEkraniS::removeClubsButton); }
/** Does nothing, because the lobby has no treasure button. */
void MainClassS::removeTreasureButton() {}

void LogicClass::userInfoArrived() {
    if (mainClass) mainClass->panels().tell(&GirisEkraniUpperLayer::userInfoArrived);
}
