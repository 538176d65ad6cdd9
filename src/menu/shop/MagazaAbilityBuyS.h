#pragma once
#include "ui/screens/Panel.h"

/** Pişti's shop of abilities: a choice of them, and a page for each with its prices. */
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
    /** From an ability back to the choice, and from there out. */
    void ekraniKapat();

    /** In the order of Menu; one of them shows. */
    std::array<Ref<Control>, 4> menus;
};
