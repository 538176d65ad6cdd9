#pragma once
#include "ui/screens/Panel.h"

class MButton;

/** The shop of the landscape games. It offers gold packs and the Elite membership. */
class MagazaAbilityBuyOkeyS : public Panel {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }

    enum class Tab { none, gold, elite };

    MagazaAbilityBuyOkeyS();
    /** Opens a tab. If this tab is open already, it is built again only if `force` is true. */
    void openMenu(Tab tab, bool force = false);
    /** Builds the open tab again after prices, amounts or our membership have changed. */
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
