// The saloon, with its tables and players. The packets are read in SaloonPackets, TablePackets and
// SeatPackets, which update the model and then call functions of this class. A SaloonView shows the saloon to
// the player. SaloonEkraniOkeyView is a good example of such a view.
#pragma once
#include <memory>
#include <vector>

#include "model/OfOneAccount.h"
#include "ui/screens/MainScreen.h"

class MDatagrid;
class Player;
class SaloonView;
class Table;

class SaloonEkraniS : public MainScreen {
public:
    using PlayerRecord = std::shared_ptr<Player>;
    using TableRecord = std::shared_ptr<Table>;

    /** The usual height of a button and the usual gap, in design units. */
    static constexpr double buttonsHeight = 30, padding = 5;

    /** Asks the server to let us leave the saloon. The request isn't repeated until
     * the server has sent something. */
    static void makeExitFromSaloonRequestToServer();

    /** Asks the server for a seat. If we already sit at a table, we also see a warning. */
    static void askForSeat(const Table& table, int seat);
    /** Invites a player of the saloon to our table. If we have blocked the player, no invitation is sent, but
     * the player is still marked as invited. */
    static void inviteToOurTable(const Player& player);

    /** The position of a table in a list, or -1. */
    static int tableDPdeAra(const Collection& list, int tableID);
    static int playerDPdeAra(const Collection& list, int playerIndex);

    /** There are two copies of each player's picture, because a copy can only be shown in one place. This
     * value selects the copy that a grid of players uses. */
    enum class Pictures {
        first,
        /** The second copy of each player's picture. A grid uses the second copies if another grid shows the
         * same players at the same time. */
        second
    };
    // These functions create the grids that list players or tables in Pişti's screens.
    static Ref<MDatagrid> generetePlayerDg(bool withStatus, Pictures pictures = Pictures::first);
    static Ref<MDatagrid> genereteTableDg();

    /** False if the host of the table has sent us away. */
    bool canPlayerSeeTable(int saloonID, int tableID) const;
    /** Sorts the players. If they were sorted a few seconds ago, nothing happens unless `force` is set. */
    void sortPlayerss(bool force = false);
    /** Returns to our table when its game begins. In Pişti, players can look at the saloon until then. */
    void makeWay() override;

    // Events from the server

    void yeniSalonaGiriliyor();
    void leavingThisSaloon();

    /** Removes all players, because the server has sent a new list. playerGeldi() then adds each player. */
    void fullClientListUpdateGeldi();
    /** Sorts the players after all players of a new list have been added. */
    void fullClientListUpdateGonderimiTamamlandi();
    void playerGeldi(const PlayerRecord& player);
    void playerCikti(const PlayerRecord& player);
    void aPlayerGotNewStatus(const PlayerRecord& player);
    void aPlayerGotNewPoint(const PlayerRecord& player);

    /** Removes all tables, because the server has sent a new list.
     * masaBilgisiGeldi() then adds each table. */
    void fullTableListUpdateGeldi();
    /** Shows a table that is new or has changed. OurPlayer::tablesOfSaloon has already been updated. */
    void masaBilgisiGeldi(const TableRecord& table);
    void newTableNameObtained(const TableRecord& table);
    void settingsChanged(const TableRecord& table);
    void tableInviteArrived(int table);

    void yeniMasayaGiriliyor();
    void userExitedFromTable();
    /** Removes a table from the list, because its host has sent us away. */
    void atildinizEkraniniAc(int table);

protected:
    void initialize() override;

private:
    struct TableSaloonPair {
        int tableID, saloonID;
        bool operator==(const TableSaloonPair&) const = default;
    };

    void resizeNow();

    Ref<SaloonView> view;
    double lastSortingTime = 0;

    static inline std::vector<TableSaloonPair> atildigimizMasaListesi;
    static inline const OfOneAccount kicks{[] { atildigimizMasaListesi.clear(); }};
};
