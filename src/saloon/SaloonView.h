#pragma once
#include <memory>

#include "facades/Vocabulary.h"

class Player;
class Table;

/**
 * The visible part of the saloon: SaloonEkraniOkeyView or SaloonEkraniPistiView. SaloonEkraniS calls a
 * view's functions after the saloon's data in OurPlayer has been updated. A view never changes this data.
 */
class SaloonView : public Control {
public:
    using PlayerRecord = std::shared_ptr<Player>;
    using TableRecord = std::shared_ptr<Table>;

    /** Called when the size of the stage or the language has changed. */
    virtual void resizeNow(double width, double height) = 0;

    virtual void yeniSalonaGiriliyor() = 0;
    virtual void fullClientListUpdateGeldi() = 0;
    virtual void playerGeldi(const PlayerRecord& player) = 0;
    virtual void playerCikti(const PlayerRecord& player) = 0;
    /** Redraws a player's row after the player's status, points or abilities have changed. */
    virtual void playerChanged(const PlayerRecord& player) = 0;
    virtual void sortPlayerss() = 0;

    virtual void fullTableListUpdateGeldi() = 0;
    virtual void masaBilgisiGeldi(const TableRecord& table) = 0;
    virtual void atildinizEkraniniAc(int table) = 0;
    virtual void tableInviteArrived(int /*table*/) {}

    // Only Pişti needs these functions, because its players can look at the saloon while they sit at a table.
    virtual void newTableNameObtained(const TableRecord&) {}
    virtual void settingsChanged(const TableRecord&) {}
    virtual void yeniMasayaGiriliyor() {}
    virtual void userExitedFromTable() {}

protected:
    static void sortByStanding(Collection& players);
};
