#include "lobby/MButtonSaloon.h"

#include "assets/Assets.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "facades/Start.h"
#include "lobby/GirisEkraniS.h"
#include "settings/PersistentData.h"
#include "ui/DesignUnits.h"

namespace {

// Design units, from the row's corner.
constexpr Size rowSize{460, 78};
constexpr FittedText::Place namePlace{48, 35, 160}, usersPlace{248, 35, 50}, pricePlace{343, 34, 94};
constexpr Rectangle usersIcon{212, 17, 34, 34}, goldIcon{301, 15, 39, 40};
constexpr Color gold = 0xFFDF01;

Ref<Image> addIcon(Container& row, const engine::TextureRef& picture, const Rectangle& box) {
    const auto icon = addPicture(row, picture, box);
    icon->setTouchable(false);
    return icon;
}

/** Whether the left end of the row is golden. Otherwise it is violet. In Okey and 101, the fast and pot
 * saloons are golden. In Gin and Rummy 500, the classic saloons are golden. */
bool hasGoldTab(bool isFastSaloon) { return isFastSaloon != (Start::isRummy || Start::isGin); }

}  // namespace

MButtonSaloon::MButtonSaloon(const SaloonOffer& saloon, bool isFastSaloon)
    : MButton(rowSize.width, rowSize.height), isFastSaloon(isFastSaloon), saloon(saloon) {
    on(Event::triggered, this, &MButtonSaloon::clicked);
}

void MButtonSaloon::initialize() {
    MButton::initialize();
    if (hasGoldTab(isFastSaloon))
        setPictures(Assets::saloonsRow_up, Assets::saloonsRow_down);
    else
        setPictures(Assets::saloonsRow2_up, Assets::saloonsRow2_down);

    const auto align = TextAlign::left;
    nameLabel = FittedText(*this, namePlace, {.sizes = {22, 19, 16}, .align = align, .hasShadow = false});
    onlineLabel = FittedText(*this, usersPlace, {.sizes = {20, 16}, .align = align, .hasShadow = false});
    iconNotFull = addIcon(*this, Assets::saloonsOnline, usersIcon);
    iconFull = addIcon(*this, Assets::saloonsOnlineFull, usersIcon);
    addIcon(*this, Assets::gold, goldIcon);
    FittedText(*this, pricePlace, {.sizes = {22, 18, 15}, .color = gold})
        .show(Tools::getThousandNumberedString(saloon.requiredPoint));
    refreshName();
    showUserAmount(saloon.userAmount);
}

void MButtonSaloon::refreshName() { nameLabel.show(inOurLanguage(saloon.nameTR, saloon.nameEN)); }

void MButtonSaloon::showUserAmount(int amount) {
    saloon.userAmount = amount;
    onlineLabel.show(std::to_string(amount));
    iconFull->setVisible(saloon.isFull());
    iconNotFull->setVisible(!saloon.isFull());
}

void MButtonSaloon::clicked() {
    if (const auto lobby = screens().getGirisEkrani()) {
        lobby->selectedSaloonID = saloon.index;
        lobby->girisTalebiIlet();
    }
    PersistentData::reportUse(Usage::saloonButtonClickAmount);
}
