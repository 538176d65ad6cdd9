#pragma once
#include "saloon/SaloonView.h"

class MButton;
class MDatagrid;

/** The saloon in Pişti: the tables that one can join, its players, and the way out. */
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
    void atildinizEkraniniAc(int table) override;

protected:
    void initialize() override;

private:
    /** How many players and tables there are. */
    void kisiYazisiniGuncelle();
    void exitSaloonButton_clicked();

    Ref<Image> ground, bottomBar;
    Ref<Label> peopleAmountText;
    Ref<MDatagrid> tableDg, playerDg;
    Ref<MButton> exitSaloonButton;
};
