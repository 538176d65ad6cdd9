#pragma once
#include <memory>

#include "facades/Vocabulary.h"

class Player;
class Table;

/**
 * What the saloon screen shows, in the form of the edition. The screen tells it what happens; the saloon's
 * records in OurPlayer are up to date by then, and a view never changes them.
 */
class SaloonView : public Control {
public:
    using PlayerRecord = std::shared_ptr<Player>;
    using TableRecord = std::shared_ptr<Table>;

    /** The stage has another size, or the language changes. */
    virtual void resizeNow(double width, double height) = 0;

    virtual void yeniSalonaGiriliyor() = 0;
    virtual void fullClientListUpdateGeldi() = 0;
    virtual void playerGeldi(const PlayerRecord& player) = 0;
    virtual void playerCikti(const PlayerRecord& player) = 0;
    /** A new status, new points or new abilities: the row is drawn anew. */
    virtual void playerChanged(const PlayerRecord& player) = 0;
    virtual void sortPlayerss() = 0;

    virtual void fullTableListUpdateGeldi() = 0;
    virtual void masaBilgisiGeldi(const TableRecord& table) = 0;
    virtual void atildinizEkraniniAc(int table) = 0;
    virtual void tableInviteArrived(int /*table*/) {}

    // Of use to Pişti only, where players look at the saloon while they sit at a table.
    virtual void newTableNameObtained(const TableRecord&) {}
    virtual void settingsChanged(const TableRecord&) {}
    virtual void yeniMasayaGiriliyor() {}
    virtual void userExitedFromTable() {}

protected:
    static void sortByStanding(Collection& players);
};
