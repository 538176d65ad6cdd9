// Functions of the screen manager for the saloon and its panels.
#include "facades/MainClassS.h"
#include "saloon/MasaAcmaEkraniOkeyS.h"
#include "saloon/MasaAcmaEkraniS.h"
#include "saloon/SaloonEkraniS.h"
#include "saloon/TableInviteViewPanelS.h"
#include "saloon/TableInviterPanelS.h"
#include "ui/screens/PanelSlots.h"

Ref<MainScreen> MainClassS::newSaloonEkrani() { return make<SaloonEkraniS>(); }
MainClassS::Ref<SaloonEkraniS> MainClassS::getSaloonEkrani() { return panels().get<SaloonEkraniS>(); }

void MainClassS::makeMasaAcmaEkraniOkeyVisible() { panels().showOnce<MasaAcmaEkraniOkeyS>(); }
void MainClassS::removeMasaAcmaEkraniOkey() { panels().remove<MasaAcmaEkraniOkeyS>(); }

void MainClassS::makeTableSettingsFormVisible() {
    panels().showOnce<MasaAcmaEkraniS>(MasaAcmaEkraniS::Use::ourTable, [this] { removeTableSettingsForm(); });
}
void MainClassS::removeTableSettingsForm() { panels().remove<MasaAcmaEkraniS>(); }

void MainClassS::makeTableInviterPanelVisible() { panels().showOnce<TableInviterPanelS>(); }
void MainClassS::removeTableInviterPanel() { panels().remove<TableInviterPanelS>(); }
void MainClassS::tableInviterPanelRemovePlayers() { panels().tell(&TableInviterPanelS::removePlayers); }
void MainClassS::tableInviterPanelResetPlayers() { panels().tell(&TableInviterPanelS::resetPlayers); }
void MainClassS::tableInviterPanelAddPlayer(const PlayerRecord& player) {
    panels().tell(&TableInviterPanelS::addPlayer, player);
}
void MainClassS::tableInviterPanelRemovePlayer(const PlayerRecord& player) {
    panels().tell(&TableInviterPanelS::removePlayer, player);
}
void MainClassS::tableInviterPanelPlayerStatusChange(const PlayerRecord& player) {
    panels().tell(&TableInviterPanelS::addPlayer, player);
}
void MainClassS::tableInviterPanelPlayerPointChange(const PlayerRecord& player) {
    panels().tell(&TableInviterPanelS::playerNewPoint, player);
}

// Adds an invitation that we have received. Only the oldest invitation is visible. After the player has
// closed it, the next one appears.
void MainClassS::addATableInviteViewPanel(const TableRecord& table) {
    panels().addHidden<TableInviteViewPanelS>(table);
    makeOldestInviteViewPanelVisible();
}
void MainClassS::removeATableInviteViewPanel(const Ref<TableInviteViewPanelS>& view) {
    if (view) view->dispose();
    makeOldestInviteViewPanelVisible();
}
void MainClassS::tableInviteViewUpdateTable(const TableRecord& table) {
    for (const auto& view : panels().all<TableInviteViewPanelS>())
        static_cast<TableInviteViewPanelS&>(*view).updateTable(table);
}
