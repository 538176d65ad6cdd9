#pragma once
#include "ui/screens/Panel.h"

/** The shop for abilities in Pişti. A main menu shows the abilities, and each ability
 * has a page with its prices. */
class MagazaAbilityBuyS : public Panel {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }

    enum class Menu { main, elite, shield, boost };

    MagazaAbilityBuyS();
    void open(Menu menu);

protected:
    void initialize() override;

private:
    Ref<Control> makeMainMenu();
    Ref<Control> makeAbilityMenu(Menu ability);
    /** Returns from an ability's page to the main menu. If the main menu is shown, the shop is closed. */
    void ekraniKapat();

    /** The main menu and the pages of the abilities, in the order of the enum Menu.
     * Only one of them is visible. */
    std::array<Ref<Control>, 4> menus;
};
