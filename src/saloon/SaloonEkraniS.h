// The saloon: its tables and the players in it. Its packets are read in SaloonPackets, TablePackets and
// SeatPackets; they change the model first and then tell the screen here.
#pragma once
#include <memory>

#include "ui/MainScreen.h"

class Player;
class Table;

class SaloonEkraniS : public MainScreen {
public:
    using PlayerRecord = std::shared_ptr<Player>;
    using TableRecord = std::shared_ptr<Table>;

    /** Asks to leave the saloon; not again before the server has sent something. */
    static void makeExitFromSaloonRequestToServer();
    static inline double lastSalooonExitRequestTime = 0;

    // What the saloon's packets tell; without effect until the screen is built.

    virtual void yeniSalonaGiriliyor() {}
    virtual void leavingThisSaloon() {}

    /** All players come anew, one by one; the second call follows the last of them. */
    virtual void fullClientListUpdateGeldi() {}
    virtual void fullClientListUpdateGonderimiTamamlandi() {}
    virtual void playerGeldi(const PlayerRecord&) {}
    virtual void playerCikti(const PlayerRecord&) {}
    virtual void aPlayerGotNewStatus(const PlayerRecord&) {}
    virtual void aPlayerGotNewPoint(const PlayerRecord&) {}

    /** All tables come anew, one by one. */
    virtual void fullTableListUpdateGeldi() {}
    /** A new record for a new table or in place of the last one; OurPlayer::tablesOfSaloon has it already. */
    virtual void masaBilgisiGeldi(const TableRecord&) {}
    virtual void newTableNameObtained(const TableRecord&) {}
    virtual void settingsChanged(const TableRecord&) {}
    virtual void tableInviteArrived(int /*table*/) {}

    virtual void yeniMasayaGiriliyor() {}
    virtual void userExitedFromTable() {}
    /** The host of that table sent us away: it isn't listed any more. */
    virtual void atildinizEkraniniAc(int /*table*/) {}
};
