// The Pişti menu: rows with a picture, and what each does.
#include "assets/Assets.h"
#include "engine/Runtime.h"
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "facades/Start.h"
#include "menu/UstPanelMenuS.h"
#include "model/OurPlayer.h"
#include "settings/PersistentData.h"
#include "texts/Storage.h"
#include "ui/MStaticPlumo.h"
#include "ui/buttons/MButtonIcon.h"

namespace {

constexpr double rowHeight = 40;  // design units
/** Of flags and cards. */
constexpr double flatIcon = 0.75;

Ref<MButtonIcon> rowWith(const engine::TextureRef& icon) {
    return UstPanelMenuS::getMenuButton(make<Image>(getTex(icon)));
}
const engine::TextureRef& flagPicture() { return inOurLanguage(Assets::flagTr, Assets::flagEn); }

}  // namespace

double UstPanelMenuS::getIconButtonHeight() { return rowHeight; }
Ref<MButtonIcon> UstPanelMenuS::getMenuButton(const Ref<Node>& icon, double iconHeightFactor) {
    return MStaticPlumo::getBlackIconButton(1, rowHeight, icon, iconHeightFactor);
}
Ref<MButtonIcon> UstPanelMenuS::getBackButton() { return rowWith(Assets::back2); }
Ref<MButtonIcon> UstPanelMenuS::getFriendsButton() { return rowWith(Assets::friends); }
Ref<MButtonIcon> UstPanelMenuS::getRequestsButton() { return rowWith(Assets::addressbook2); }
Ref<MButtonIcon> UstPanelMenuS::getBlockedPlayersButton() { return rowWith(Assets::block); }
Ref<MButtonIcon> UstPanelMenuS::getStoreButton() { return rowWith(Assets::shop); }
Ref<MButtonIcon> UstPanelMenuS::getSoundOptionsButton() { return rowWith(Assets::sound); }
Ref<MButtonIcon> UstPanelMenuS::getOptionsButton() { return rowWith(Assets::settings); }

Ref<MButtonIcon> UstPanelMenuS::addIconRow(const Ref<MButtonIcon>& button, const char* text,
                                           Condition isOffered, Action action) {
    button->on(Event::triggered, this, std::move(action));
    rows.push_back({addRow(button), std::move(isOffered), [button, text] {
                        if (text) button->setText(Storage::getValue(text));
                    }});
    return button;
}

void UstPanelMenuS::addPageRow(const Ref<MButtonIcon>& button, const char* text, UstPanelS::Page page) {
    addIconRow(
        button, text, [page] { return UstPanelS::isSignedIn() && UstPanelS::hasPage(page); },
        [this, page] { page == UstPanelS::Page::store ? openStore() : panel.showPage(page); });
}

void UstPanelMenuS::addIconRows() {
    using Page = UstPanelS::Page;
    const auto screens = [] { return LogicClass::mainClass; };
    const auto always = [] { return true; };

    addIconRow(getBackButton(), "Back", always, [this] { panel.closePanel(); })->setName("close options");
    addIconRow(rowWith(Assets::agent2), "Profile", &UstPanelS::isSignedIn,
               [=] { screens()->kisiBilgiEkraniniGoster(OurPlayer::getInfoAsPlayer()); });
    addPageRow(getStoreButton(), "Store", Page::store);
    addPageRow(getFriendsButton(), "Friends", Page::friends);
    addPageRow(getRequestsButton(), "FriendRqs", Page::friendRequests);
    addPageRow(getBlockedPlayersButton(), "BlockedP", Page::blockedPlayers);
    addPageRow(getSoundOptionsButton(), "SoundOpt1", Page::soundOptions);
    addPageRow(getOptionsButton(), "AccOptions", Page::accountOptions);

    cardsIcon = make<Image>(getTex(Assets::cardsLogo01));
    iconButtonCards = addIconRow(
        getMenuButton(cardsIcon, flatIcon), nullptr,
        [] { return UstPanelS::isSignedIn() && C::client_modern_cards_enabled; },
        [this] { toggleCardType(); });
    rows.back().setText = [this] { updateCardButton(); };
    addIconRow(getMenuButton(make<Image>(getTex(Assets::question)), flatIcon), "HowTo",
               &UstPanelS::isSignedIn, [=, this] {
                   panel.closePanel();
                   screens()->makeTutorialPanelVisible();
               });

    flag = make<Image>(getTex(flagPicture()));
    iconButtonLanguage =
        addIconRow(getMenuButton(flag, flatIcon), nullptr, always, [this] { iconButtonLanguage_clicked(); });
    rows.back().setText = [this] {
        flag->setTexture(getTex(flagPicture()));
        iconButtonLanguage->setText(PersistentData::getLanguage() == PersistentData::languageStringTR
                                        ? PersistentData::languageNameStringTR
                                        : PersistentData::languageNameStringEN);
    };
    addIconRow(
        rowWith(Assets::light2), "Logout", [] { return PersistentData::getCurrentlyLoggedInAs() != -1; },
        [=] { screens()->makeDoYouWantToLogoutPanelVisible(); });
    addIconRow(rowWith(Assets::privacy), "PrivacyPolicy", always,
               [] { engine::runtime().platform().openAddress(C::privacyLink); });
    addIconRow(
        rowWith(Assets::shutdown2), "CloseApp", [] { return !Start::isIOS(); },
        [=] { screens()->makeDoYouWantToExitPanelVisible(); });
}

void UstPanelMenuS::openStore() {
    panel.openStorePanel();
    if (!OurPlayer::us.isVIP && !OurPlayer::us.isBOOST && !OurPlayer::us.isSHIELD)
        LogicClass::mainClass->magazaAbilityBuyGorunurYap();
}

void UstPanelMenuS::toggleCardType() {
    PersistentData::saveCardType(PersistentData::isCardsClassic() ? PersistentData::cardsModern
                                                                  : PersistentData::cardsClassic);
    updateCardButton();
}

void UstPanelMenuS::updateCardButton() {
    if (!iconButtonCards) return;
    const bool isClassic = PersistentData::isCardsClassic();
    cardsIcon->setTexture(getTex(isClassic ? Assets::cardsLogo01 : Assets::cardsLogo02));
    iconButtonCards->setText(Storage::getValue(isClassic ? "ClassicCards" : "ModernCards"));
}
