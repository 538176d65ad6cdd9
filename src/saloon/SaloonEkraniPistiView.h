#pragma once
#include "saloon/SaloonView.h"

class MButton;
class MDatagrid;
class MasaAcmaEkraniS;
class MasaAyrintiGostericiS;
class NavyBar;
class SalonDavetIncelemeEkraniS;

/** The saloon in Pişti: the tables that one can join, its players, and the ways to a new table, to the
 * invitations and out. Who sits at a table may look at it, too. */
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
    /** One after the other, as the view button is pressed. */
    enum class Grids { both, tables, players };

    // Layout
    Ref<MButton> addButton(double width, void (SaloonEkraniPistiView::*click)());
    void placeGrids(const Rectangle& room);
    void placeButtons(double top);
    /** Those that suit whether we sit at a table, and whether we are invited. */
    void showButtons();

    void changeTo(State state);
    /** How many players and tables there are, or how it stands at our table. */
    void kisiYazisiniGuncelle();
    void tablePicked(Event& event);
    void playerPicked(Event& event);
    void newTableButton_clicked();
    void returnToTableButton_clicked();
    void viewButton_clicked();
    void receivedInvitesButton_clicked() { changeTo(State::invitations); }
    void exitSaloonButton_clicked();

    Grids shownGrids = Grids::both;
    /** All but the form and the invitations. */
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
