/*
 * Fills the shop page of Pişti's side panel with a head, a band with the shop button and the rows
 * for our abilities. Until our player is known, a loading text takes the place of the band and the
 * rows. purchaseInfoUpdated() then builds the real contents, and later calls replace the rows but
 * keep the band. Everything that must vanish at the next update has to be in `abilityRows`.
 */
#include "menu/shop/UstPanelMagazaS.h"

#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "menu/PistiMenu.h"
#include "menu/PistiPageHead.h"
#include "menu/UstPanelS.h"
#include "model/OurPlayer.h"
#include "texts/Storage.h"
#include "ui/DesignUnits.h"
#include "ui/MStaticPlumo.h"
#include "ui/PistiColors.h"
#include "ui/buttons/MButtonIcon.h"
#include "ui/buttons/MButtonVariants.h"

namespace {

// Design units
constexpr double bandHeight = 90;
constexpr Size viewStoreSize{180, 30};
constexpr double informationMargin = 20, textSize = 14, leading = 5;
constexpr double rowHeight = 60, textLeft = 40;
constexpr double nameTop = 10, endTop = 33;
constexpr Rectangle iconPlace{12, 25, 16, 16};
constexpr double lineAlpha = 0.2;

/** An empty row with a thin line at the bottom. */
Ref<Control> makeRow(double height) {
    const auto row = make<Control>();
    row->resizeTo({UstPanelS::panelWidth, height});
    const auto line = row->add(MStaticPlumo::getFlatImage(Assets::bg_black));
    line->resizeTo({UstPanelS::panelWidth, 1});
    // The line lies inside the row, so a row 60 high has it at 59 and the next row isn't covered.
    line->setY(height - 1);
    line->setAlpha(lineAlpha);
    return row;
}

}  // namespace

void UstPanelMagazaS::initialize() {
    SidePageWithRows::initialize();
    head = addRow(make<PistiPageHead>(panel, PistiMenu::getStoreButton(), "Store"));
    // An index of -1 means that our player's data isn't here yet. The loading text goes through
    // addInformation(), so the first purchaseInfoUpdated() removes it.
    if (OurPlayer::us.playerIndex == -1)
        addInformation("\n\n" + Storage::getValue("Loading") + "...");
    else
        purchaseInfoUpdated();
}

void UstPanelMagazaS::setTexts() {
    head->setTexts();
    // The button is missing while the page is loading, but the texts can be set even then.
    if (viewStore) viewStore->setText(Storage::getValue("ViewStore"));
}

void UstPanelMagazaS::purchaseInfoUpdated() {
    // The exchange empties the field before the rows are disposed, so the new rows start from an
    // empty list and no disposed row stays in it.
    for (const auto& row : std::exchange(abilityRows, {})) row->dispose();
    // The band must be added before the first ability row, because the rows belong below it. Later
    // updates find it in place.
    if (!viewStoreBand) addViewStore();
    const auto& us = OurPlayer::us;
    // The three abilities are independent, so a player can have from none to three rows, in this
    // order.
    if (us.isVIP) addAbility("Elite", OurPlayer::timeVIP, Assets::profileStar);
    if (us.isBOOST) addAbility("PBoost", OurPlayer::timeBOOST, Assets::profileFire);
    if (us.isSHIELD) addAbility("PPro", OurPlayer::timeSHIELD, Assets::profileShield);
    // This check has to follow the three above, because an empty list is the sign that we have no
    // ability.
    if (abilityRows.empty()) addInformation(Storage::getValue("StoreExp"));
}

void UstPanelMagazaS::addViewStore() {
    viewStoreBand = addRow(makeRow(bandHeight));
    viewStore = viewStoreBand->add(make<MButtonGreen>(viewStoreSize.width, viewStoreSize.height));
    // The button is centred in the band, with (90 - 30) / 2 = 30 units above and below it.
    viewStore->moveTo({std::round((UstPanelS::panelWidth - viewStoreSize.width) / 2),
                       std::round((bandHeight - viewStoreSize.height) / 2)});
    viewStore->on(Event::triggered, this, [] { screens().magazaAbilityBuyGorunurYap(); });
    // The new button has no text yet. setTexts() supplies it, and needs `viewStore` to be set by
    // then.
    setTexts();
}

void UstPanelMagazaS::addInformation(const std::string& text) {
    const auto label = MStaticPlumo::getTimesLabel(
        {.size = textSize, .color = engine::black, .leading = leading, .wordWrap = true});
    label->setPaddings({.left = informationMargin, .right = informationMargin});
    MStaticPlumo::setTextToLabel(label, text);
    // The text is kept with the ability rows, so that the next update removes it as well.
    abilityRows.push_back(addRow(label));
}

void UstPanelMagazaS::addAbility(const char* name, double endMillis, const engine::TextureRef& icon) {
    const auto row = addRow(makeRow(rowHeight));
    addPicture(*row, icon, iconPlace);
    const auto addLine = [&](const Ref<Label>& label, double top, const std::string& text) {
        row->add(label)->moveTo({textLeft, top});
        MStaticPlumo::setTextToLabel(label, text);
    };
    addLine(MStaticPlumo::getUbuntuLabel({.size = textSize, .color = pistiColors::navy}), nameTop,
            Storage::getValue(name));
    addLine(MStaticPlumo::getTimesLabel({.size = textSize, .color = engine::black}), endTop,
            Storage::getValue("EndingTime") + ": " + Tools::getMillisAsStringDMYHM(endMillis));
    abilityRows.push_back(row);
}
