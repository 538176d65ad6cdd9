#pragma once
#include "ui/screens/Panel.h"

class MButton;

/** The shop of the landscape screens: gold packs, and the Elite membership. */
class MagazaAbilityBuyOkeyS : public Panel {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }

    enum class Tab { none, gold, elite };

    MagazaAbilityBuyOkeyS();
    /** The open tab stays as it is, unless it is forced to be built anew. */
    void openMenu(Tab tab, bool force = false);
    /** Builds the open tab anew: prices, amounts or our membership have changed. */
    void refreshCurrentMenu() { openMenu(openTab, true); }

protected:
    void initialize() override;
    void resizeNow(double stageWidth, double stageHeight) override;

private:
    Ref<MButton> addTab(double x, const char* textKey, Tab tab);
    void showTabs();
    void addGoldCards();
    void addEliteCards();

    Ref<ScrollContainer> strip;
    Ref<MButton> goldTab, eliteTab;
    Ref<Label> endDate;
    Tab openTab = Tab::none;
};
