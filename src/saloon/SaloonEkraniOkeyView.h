#pragma once
#include "saloon/SaloonView.h"
#include "ui/FittedText.h"

class MButton;

/**
 * The saloon in the landscape games. It shows each open table in a box and each player in a row, and has
 * buttons for opening a new table and for leaving the saloon.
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

    // These functions redraw or remove a player's row in any list of players. Pişti's view uses them, too.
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

    /** The position of a table in the list, or -1. */
    int placeOf(int table) const;
    void unlist(int table);
    void showSaloonName();
    void kisiYazisiniGuncelle();
    void returnButton_clicked();
    void newTableButton_clicked();
    void playersListRowSelected(Event& event);

    /** The rows of the two lists. `tables` contains objects of the type MItemRendererOkeyViewTable::Entry. */
    std::shared_ptr<Collection> tables, players;
    /** True until the server has sent the tables of a new saloon. Until then, an empty list doesn't mean
     * that the saloon has no tables. */
    bool isClientWaitingForFullTableList = false;

    Ref<Image> ground, tablesPanel, playersPanel;
    /** Shadows in front of the lower ends of the two lists. */
    Ref<Image> tablesShade, playersShade;
    Ref<Container> tablesLayer, playersLayer, createTableLayout;
    Ref<List> tablesList, playersList;
    FittedText saloonNameLabel, tableAmountLabel, onlineAmountLabel, createANewTableLabel;
    Ref<MButton> returnButton, newTableButton;
};
