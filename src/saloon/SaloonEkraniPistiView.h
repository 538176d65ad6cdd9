#pragma once
#include "saloon/SaloonView.h"

class MButton;
class MDatagrid;
class MasaAcmaEkraniS;
class MasaAyrintiGostericiS;
class NavyBar;
class SalonDavetIncelemeEkraniS;

/**
 * The saloon in Pişti. It shows the tables that we can join and the players, and has buttons for a new table,
 * for invitations and for leaving the saloon. Players can also look at the saloon while they sit at a table.
 */
class SaloonEkraniPistiView : public SaloonView {
public:
    void resizeNow(double width, double height) override;
    void yeniSalonaGiriliyor() override;
    void fullClientListUpdateGeldi() override;
    void playerGeldi(const PlayerRecord& player) override;
    void playerCikti(const PlayerRecord& player) override;
    void playerChanged(const PlayerRecord& player) override;
    void sortPlayerss() override;
    void fullTableListUpdateGeldi() override;
    void masaBilgisiGeldi(const TableRecord& table) override;
    void settingsChanged(const TableRecord& table) override;
    void newTableNameObtained(const TableRecord& table) override;
    void atildinizEkraniniAc(int table) override;
    void tableInviteArrived(int table) override;
    void yeniMasayaGiriliyor() override;
    void userExitedFromTable() override;

protected:
    void initialize() override;

private:
    enum class State { main, form, invitations };
    /** The grids that are visible. Each tap on the view button selects the next value. */
    enum class Grids { both, tables, players };

    // Layout
    Ref<MButton> addButton(double width, void (SaloonEkraniPistiView::*click)());
    void placeGrids(const Rectangle& room);
    void placeButtons(double top);
    /** Shows only the buttons that are useful now. This depends on whether we sit at a table
     * and whether we have invitations. */
    void showButtons();

    void changeTo(State state);
    /** Updates the status line. It shows the number of players and tables, or the state of our table. */
    void kisiYazisiniGuncelle();
    void tablePicked(Event& event);
    void playerPicked(Event& event);
    void newTableButton_clicked();
    void returnToTableButton_clicked();
    void viewButton_clicked();
    void receivedInvitesButton_clicked() { changeTo(State::invitations); }
    void exitSaloonButton_clicked();

    Grids shownGrids = Grids::both;
    /** Everything except the form for a new table and the list of invitations. */
    Ref<Container> layerZero;
    Ref<NavyBar> bottomBar;
    Ref<Label> peopleAmountText;
    Ref<MDatagrid> tableDg, playerDg;
    Ref<MButton> newTableButton, returnToTableButton, viewButton, receivedInvitesButton, exitSaloonButton;
    Ref<MasaAyrintiGostericiS> tableDetailsShower;
    Ref<SalonDavetIncelemeEkraniS> inviteViewingScreen;
    Ref<MasaAcmaEkraniS> openNewTableScreen;
    Running continuousTextUpdateCall;
};
