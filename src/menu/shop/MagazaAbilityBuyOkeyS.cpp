#include "menu/shop/MagazaAbilityBuyOkeyS.h"

#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "menu/shop/ProductDB.h"
#include "menu/shop/ShopCards.h"
#include "model/OurPlayer.h"
#include "texts/Storage.h"
#include "ui/DesignUnits.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/screens/PanelSlots.h"

namespace {

// Sizes and places in design units. The places are measured from the window's top left corner.
constexpr Size windowSize{1070, 550};
constexpr double belowMiddle = 20;
constexpr Size tabSize{291, 69};
constexpr double tabTop = -65, goldTabLeft = 30, eliteTabLeft = 341;
/** The text of a tab is written to the right of the tab's picture. */
constexpr double tabTextLeft = 46, tabTextWidth = 220;
constexpr Rectangle stripPlace{10, 40, 1050, 430};
constexpr double cardGap = 10, cardMargin = 30, cardTop = 4;
constexpr Rectangle closePlace{1030, -30, 60, 60};
constexpr double endDateTop = 485;
constexpr double dimmer = 0.85;
constexpr Color resting = 0xC9D8F5;

using Card = MagazaAbilityBuyProductSlotS;

std::string priceOf(std::string_view id) {
    const ProductInfo* product = ProductDB::getInstance().findProductWithProductID(id);
    return product ? product->productPrice : "";
}

}  // namespace

void MainClassS::makeMagazaAbilityBuyOkeyVisible() { panels().showOnce<MagazaAbilityBuyOkeyS>(); }
void MainClassS::removeMagazaAbilityBuyOkey() { panels().remove<MagazaAbilityBuyOkeyS>(); }

MagazaAbilityBuyOkeyS::MagazaAbilityBuyOkeyS() { setNewSize(windowSize); }

void MagazaAbilityBuyOkeyS::initialize() {
    Panel::initialize();
    addPicture(*this, Assets::storePanel, {0, 0, windowSize.width, windowSize.height});
    goldTab = addTab(goldTabLeft, "Gold", Tab::gold);
    eliteTab = addTab(eliteTabLeft, "EliteShort", Tab::elite);

    strip = placed(add(make<ScrollContainer>(Axis::horizontal)), stripPlace);
    strip->content().setLayout(HorizontalLayout{
        .gap = cardGap, .paddings = {.left = cardMargin, .top = cardTop, .right = cardMargin}});
    endDate = add(MStaticPlumo::getShadowedLabel({.size = 22, .align = TextAlign::center}));
    endDate->setWidth(windowSize.width);
    endDate->setY(endDateTop);

    const auto closeButton = add(make<MButtonClose>(closePlace.width, closePlace.height));
    closeButton->moveTo(closePlace.corner());
    closeButton->setName("close");
    closeButton->on(Event::triggered, this, [] { screens().removeMagazaAbilityBuyOkey(); });
    openMenu(Tab::gold);
}

Ref<MButton> MagazaAbilityBuyOkeyS::addTab(double x, const char* textKey, Tab tab) {
    const auto button = make<MButton>(tabSize.width, tabSize.height);
    button->setLabelSpecialWidth(tabTextWidth);
    button->setLabelHorizontalCenter(tabTextLeft);
    button->setText(Storage::getValue(textKey));
    button->on(Event::triggered, this, [this, tab] { openMenu(tab); });
    add(button)->moveTo({x, tabTop});
    return button;
}

void MagazaAbilityBuyOkeyS::resizeNow(double stageWidth, double stageHeight) {
    moveTo({std::round((stageWidth - width()) / 2), std::round((stageHeight - height()) / 2) + belowMiddle});
    MStaticPlumo::dimScreenBehind(*this, dimmer);
}

void MagazaAbilityBuyOkeyS::openMenu(Tab tab, bool force) {
    if (tab == openTab && !force) return;
    openTab = tab;
    strip->content().disposeChildren();
    strip->setScrollPosition(0);
    if (tab == Tab::gold && C::is_gold_selling_open) addGoldCards();
    if (tab == Tab::elite && C::is_elite_selling_open) addEliteCards();
    // Members can see the end of their membership even while the shop doesn't sell any memberships.
    endDate->setVisible(tab == Tab::elite && OurPlayer::us.isVIP);
    MStaticPlumo::setTextToLabel(
        endDate, Storage::getValue("EndingTime") + ": " + Tools::getMillisAsStringDMYHM(OurPlayer::timeVIP));
    showTabs();
}

void MagazaAbilityBuyOkeyS::showTabs() {
    const bool isGold = openTab == Tab::gold;
    goldTab->setPictures(isGold ? Assets::storeGold : Assets::storeGold2, Assets::storeGold);
    eliteTab->setPictures(isGold ? Assets::storeElite2 : Assets::storeElite, Assets::storeElite);
    goldTab->setLabelColor(isGold ? engine::white : resting);
    eliteTab->setLabelColor(isGold ? resting : engine::white);
}

void MagazaAbilityBuyOkeyS::addGoldCards() {
    const struct {
        double amount;
        const engine::TextureRef& picture;
        Size size;
        double raise;
    } packs[] = {{C::purchase_gold_1, Assets::goldPile1, {117, 77.5}, 0},
                 {C::purchase_gold_2, Assets::goldPile2, {150.5, 109}, 0},
                 {C::purchase_gold_3, Assets::goldPile3, {142, 139}, 10},
                 {C::purchase_gold_4, Assets::goldPile4, {160, 128}, 10},
                 {C::purchase_gold_5, Assets::goldPile5, {170, 132}, 10},
                 {C::purchase_gold_6, Assets::goldPile6, {213.5, 170}, 30}};
    const std::string_view* id = ProductDB::productIDGold;
    for (const auto& [amount, picture, size, raise] : packs) {
        const std::string header = Tools::getThousandNumberedString(amount) + " " + Storage::getValue("Gold");
        strip->content().add(make<Card>(header, priceOf(*id++), Card::Look{true, &picture, size, raise}));
    }
}

void MagazaAbilityBuyOkeyS::addEliteCards() {
    std::vector<std::string> advantages;
    for (const char* key :
         {"EliteExOkey1", "EliteExOkey2", "EliteExOkey3", "EliteExOkey4", "EliteExOkey5", "EliteExOkey6"})
        advantages.push_back(Storage::getValue(key));
    strip->content().add(
        make<MagazaAbilityBuyProductExplanationSlotS>(Storage::getValue("Elite"), std::move(advantages)));

    const std::string sixMonths = ProductDB::productIDVip6M();
    const std::pair<std::string_view, const char*> memberships[] = {{ProductDB::productIDVip1W, "simple1w"},
                                                                    {ProductDB::productIDVip1M, "simple1m"},
                                                                    {ProductDB::productIDVip3M, "simple3m"},
                                                                    {sixMonths, "simple6m"}};
    for (const auto& [id, duration] : memberships)
        strip->content().add(make<Card>(Storage::getValue(duration), priceOf(id), Card::Look{}));
}
