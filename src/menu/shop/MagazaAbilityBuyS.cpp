/*
 * Shows Pişti's ability shop as four menus that lie on top of each other in one window.
 * initialize() builds all four at once, and open() then switches between them by changing their
 * visibility. The functions of MainClassS bring up the panel and choose the first page.
 * abilityOf() supplies the texts, colours and product ids of an ability, and ProductDB turns the
 * ids into products for the price rows.
 */
#include "menu/shop/MagazaAbilityBuyS.h"

#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "menu/PistiMenu.h"
#include "menu/PistiPageHead.h"
#include "menu/shop/MagazaAbilityBuyMainMenuSlotS.h"
#include "menu/shop/MagazaAbilityBuyPriceRowS.h"
#include "menu/shop/ProductDB.h"
#include "texts/Storage.h"
#include "ui/DesignUnits.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButtonIcon.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/screens/PanelSlots.h"

namespace {

// Sizes and places in design units. The places are measured from the window's top left corner.
constexpr Size windowSize{310, 350};
constexpr double titleHeight = 40;
constexpr Rectangle closePlace{277.5, 2.5, 30, 30};
constexpr double dividerTop = 50, dividerHeight = 290, lineAlpha = 0.2;
constexpr double explanationSide = 5, explanationGap = 15, explanationSize = 13;

using Menu = MagazaAbilityBuyS::Menu;

// `icon` is a reference, so an Ability can be copied but not assigned, and the texture must
// outlive it.
struct Ability {
    const engine::TextureRef& icon;
    /** Keys of the text table for the ability's name and explanation. */
    const char *name, *explanation;
    /** The background colour of the ability's column in the main menu. */
    Color tone;
    std::array<std::string, 4> products;
};

// Whatever isn't elite or shield gets the data of the booster, even Menu::main. A new ability
// therefore needs its own case here.
Ability abilityOf(Menu menu) {
    using P = ProductDB;
    // Some ids are string_view constants and others are strings made at run time. This turns them
    // all into strings. The longest duration must come last, because makeAbilityMenu() treats the
    // last id differently.
    const auto ids = [](auto... id) { return std::array{std::string(id)...}; };
    if (menu == Menu::elite)
        return {Assets::star2, "Elite", "EliteEx", 0xFFF6DA,
                ids(P::productIDVip1W, P::productIDVip1M, P::productIDVip3M, P::productIDVip6M())};
    if (menu == Menu::shield)
        return {
            Assets::shield2, "PPro", "PProEx", 0xE6F1FE,
            ids(P::productIDShield1W, P::productIDShield1M, P::productIDShield3M, P::productIDShield6M())};
    return {Assets::fire2, "PBoost", "PBoostEx", 0xFFEBDD,
            ids(P::productIDBoost1W(), P::productIDBoost1M(), P::productIDBoost3M(), P::productIDBoost6M())};
}

std::string explanationOf(Menu menu) {
    // Line breaks at the end would widen the gap above the price rows, and would separate the text
    // from the sentence about points that may follow.
    std::string text = Storage::getValue(abilityOf(menu).explanation);
    while (text.ends_with('\n')) text.pop_back();
    // The reward for one week decides for all durations whether the sentence about points is
    // shown.
    const bool bringsPoints = menu == Menu::boost && C::boost_point_reward_1week != 0;
    return bringsPoints ? text + "\n" + Storage::getValue("PBoostEx2") : text;
}

Ref<Control> makeMenu() {
    const auto menu = make<Control>();
    menu->resizeTo(windowSize);
    return menu;
}

void addTitle(Container& menu, const engine::TextureRef& icon, const char* textKey) {
    addTitleRow(menu, PistiMenu::getMenuButton(make<Image>(getTex(icon))), windowSize.width)
        ->setText(Storage::getValue(textKey));
}

void addLine(Container& menu, const Rectangle& place) {
    placed(menu.add(MStaticPlumo::getFlatImage(Assets::bg_black)), place)->setAlpha(lineAlpha);
}

// initialize() ends by opening the main menu, so the wanted page must be chosen after that. open()
// also needs the menus that initialize() creates.
void showShop(MainClassS& screens, Menu menu) { screens.panels().showOnce<MagazaAbilityBuyS>()->open(menu); }

}  // namespace

void MainClassS::magazaAbilityBuyGorunurYap() { showShop(*this, Menu::main); }
void MainClassS::magazaAbilityOpenVipPanel() { showShop(*this, Menu::elite); }
void MainClassS::magazaAbilityOpenShieldPanel() { showShop(*this, Menu::shield); }
void MainClassS::magazaAbilityOpenBoostPanel() { showShop(*this, Menu::boost); }
void MainClassS::removeMagazaAbility() { panels().remove<MagazaAbilityBuyS>(); }

MagazaAbilityBuyS::MagazaAbilityBuyS() { setNewSize(windowSize); }

void MagazaAbilityBuyS::initialize() {
    Panel::initialize();
    placed(add(MStaticPlumo::getFlatImage(Assets::bg_white)), {0, 0, windowSize.width, windowSize.height});
    // The order must match the enum Menu, because open() and ekraniKapat() use its values as
    // indexes.
    menus = {makeMainMenu(), makeAbilityMenu(Menu::elite), makeAbilityMenu(Menu::shield),
             makeAbilityMenu(Menu::boost)};
    // The button is added after the menus, because each of them covers the whole window.
    const auto closeButton = add(make<MButtonClose>(closePlace.width, closePlace.height));
    closeButton->moveTo(closePlace.corner());
    closeButton->setName("close");
    closeButton->on(Event::triggered, this, &MagazaAbilityBuyS::ekraniKapat);
    open(Menu::main);
}

Ref<Control> MagazaAbilityBuyS::makeMainMenu() {
    const auto menu = add(makeMenu());
    addTitle(*menu, Assets::van2, "Store");
    // A closed booster sale removes the column from the main menu, but the booster's page is still
    // built and magazaAbilityOpenBoostPanel() can still show it.
    std::vector offered{Menu::elite, Menu::shield};
    if (C::is_boost_selling_open) offered.push_back(Menu::boost);
    // Two abilities get 155 units each, three get about 103.3.
    const double column = windowSize.width / double(offered.size());
    const auto nameOf = [&](const Ability& ability) {
        std::string name = Storage::getValue(ability.name);
        // With three columns each name is split into two lines, so that the texts below
        // the names have the same height.
        if (offered.size() > 2) std::ranges::replace(name, ' ', '\n');
        return name;
    };
    for (std::size_t i = 0; i < offered.size(); ++i) {
        const Ability ability = abilityOf(offered[i]);
        const auto slot = menu->add(make<MagazaAbilityBuyMainMenuSlotS>(
            ability.icon, Size{column, windowSize.height - titleHeight}, nameOf(ability), ability.tone));
        slot->moveTo({column * double(i), titleHeight});
        // `which` is a copy, because `offered` no longer exists when the player taps the slot.
        slot->on(Event::triggered, this, [this, which = offered[i]] { open(which); });
        // The lines stand between the columns, so the first column has none at its left edge.
        if (i > 0) addLine(*menu, {column * double(i), dividerTop, 1, dividerHeight});
    }
    return menu;
}

Ref<Control> MagazaAbilityBuyS::makeAbilityMenu(Menu which) {
    const Ability ability = abilityOf(which);
    const auto menu = add(makeMenu());
    addTitle(*menu, ability.icon, ability.name);
    const auto explanation = menu->add(MStaticPlumo::getTimesLabel(
        {.size = explanationSize, .color = engine::black, .leading = 3, .wordWrap = true}));
    explanation->setWidth(windowSize.width - 2 * explanationSide);
    explanation->moveTo({explanationSide, titleHeight + explanationGap});
    MStaticPlumo::setTextToLabel(explanation, explanationOf(which));

    // `top` is the y of the lowest line so far. If the explanation is 60 high, it is 55 + 60 + 15
    // = 130.
    double top = std::round(explanation->y() + explanation->height() + explanationGap);
    addLine(*menu, {0, top, windowSize.width, 1});
    // The loop variable must stay a reference, because the check for the last product compares
    // addresses.
    for (const std::string& id : ability.products) {
        // A missing product among the first three still gets a row, but without a title and a
        // price.
        const ProductInfo* product = ProductDB::getInstance().findProductWithProductID(id);
        // The last product lasts half a year. Its row is left out if this edition doesn't offer it.
        if (!product && &id == &ability.products.back()) continue;
        const auto row = menu->add(make<MagazaAbilityBuyPriceRowS>(product));
        // A row draws its own line in its last unit. With `top` at 130, a row 37 high starts at
        // 131 and has its line at 167. Adding the height moves `top` to 167, and the next row
        // starts at 168.
        row->setY(top + 1);
        top += row->height();
    }
    return menu;
}

void MagazaAbilityBuyS::open(Menu menu) {
    for (std::size_t i = 0; i < menus.size(); ++i) menus[i]->setVisible(i == std::size_t(menu));
}

void MagazaAbilityBuyS::ekraniKapat() {
    // The visibility of the main menu is the record of where the player is, so no separate field
    // has to be kept in step with open().
    if (menus[std::size_t(Menu::main)]->isVisible())
        screens().removeMagazaAbility();
    else
        open(Menu::main);
}
