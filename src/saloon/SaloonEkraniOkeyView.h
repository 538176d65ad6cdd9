#pragma once
#include "saloon/SaloonView.h"
#include "ui/FittedText.h"

class MButton;

/**
 * The saloon in the landscape screens: its open tables as cards, its players as rows, and the ways to a new
 * table and out.
 */
class SaloonEkraniOkeyView : public SaloonView {
public:
    SaloonEkraniOkeyView();

    void resizeNow(double width, double height) override;
    void yeniSalonaGiriliyor() override;
    void fullClientListUpdateGeldi() override;
    void playerGeldi(const PlayerRecord& player) override;
    void playerCikti(const PlayerRecord& player) override;
    void playerChanged(const PlayerRecord& player) override;
    void sortPlayerss() override;
    void fullTableListUpdateGeldi() override;
    void masaBilgisiGeldi(const TableRecord& table) override;
    void atildinizEkraniniAc(int table) override;
    void tableInviteArrived(int table) override;

    // For every list of players
    static void playerDPdePlayeriBulVeSatiriGuncelle(Collection& list, const PlayerRecord& player);
    static void playerDPdePlayeriBulVeSil(Collection& list, int playerIndex);

protected:
    void initialize() override;

private:
    // Layout
    void addTables();
    void addPlayers();
    void addCreateTable();
    Ref<MButton> addButton(Container& to, const Rectangle& place, const engine::TextureRef& up,
                           const engine::TextureRef& down, void (SaloonEkraniOkeyView::*click)());

    /** Of a table's card, or -1. */
    int placeOf(int table) const;
    void unlist(int table);
    void showSaloonName();
    void kisiYazisiniGuncelle();
    void returnButton_clicked();
    void newTableButton_clicked();
    void playersListRowSelected(Event& event);

    /** The tables' entries and the players, as they show. */
    std::shared_ptr<Collection> tables, players;
    /** The tables of a new saloon are still to come: only then we know whether there are none. */
    bool isClientWaitingForFullTableList = false;

    Ref<Image> ground, tablesPanel, playersPanel;
    /** Over the lists' feet. */
    Ref<Image> tablesShade, playersShade;
    Ref<Container> tablesLayer, playersLayer, createTableLayout;
    Ref<List> tablesList, playersList;
    FittedText saloonNameLabel, tableAmountLabel, onlineAmountLabel, createANewTableLabel;
    Ref<MButton> returnButton, newTableButton;
};
