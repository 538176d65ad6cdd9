#include "menu/UstPanelMenuS.h"

#include "assets/Assets.h"
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "facades/Start.h"
#include "menu/LanguageOptionsSlotS.h"
#include "menu/LogoutOptionsSlotS.h"
#include "menu/PrivacyPolicyOptionsSlotS.h"
#include "menu/SoundOptionsSlotS.h"
#include "model/OurPlayer.h"
#include "settings/PersistentData.h"
#include "texts/Storage.h"
#include "ui/buttons/MButtonIcon.h"

namespace {

bool isTurkish() { return PersistentData::getLanguage() == PersistentData::languageStringTR; }

}  // namespace

void UstPanelMenuS::initialize() {
    SidePageWithRows::initialize();
    if (Start::isHorizontalNewUI)
        addOptionRows();
    else
        addIconRows();
    setTexts();
    refreshStates();
    addRequiredButtons();
}

void UstPanelMenuS::addOptionRows() {
    const auto always = [] { return true; };
    const auto add = [this](const auto& slot, Condition isOffered) {
        rows.push_back({addRow(slot), std::move(isOffered), [slot] { slot->updateText(); }});
        return slot;
    };
    languageOptionsSlot = add(make<LanguageOptionsSlotS>(), always);
    languageOptionsSlot->on(Event::change, this, [this] {
        if (languageOptionsSlot->isTurkish() != isTurkish()) iconButtonLanguage_clicked();
    });
    tableChatOptionsSlot = addSwitchRow("TableChat", &UstPanelS::isSignedIn,
                                        [](bool on) { C::changeIsTableChatEnabled(on, true); });
    gameInvitationOptionsSlot = addSwitchRow(
        "GameInv", [] { return UstPanelS::isSignedIn() && C::is_inviting_players_enabled; },
        [](bool on) { C::changeIsInviteEnabled(on, true); });
    if (Start::isRummy)
        gameHintsSlot = addSwitchRow("GameHints", &UstPanelS::isSignedIn,
                                     [](bool on) { PersistentData::saveHintsEnabled(on ? 1 : 0); });
    add(make<LogoutOptionsSlotS>(), [] { return PersistentData::getCurrentlyLoggedInAs() != -1; });
    add(make<PrivacyPolicyOptionsSlotS>(), always);
}

Ref<SoundOptionsSlotS> UstPanelMenuS::addSwitchRow(const char* text, Condition isOffered,
                                                   std::function<void(bool)> action) {
    const auto slot = addRow(make<SoundOptionsSlotS>());
    slot->on(Event::change, this, [slot, action = std::move(action)] { action(slot->getState()); });
    rows.push_back(
        {slot, std::move(isOffered), [slot, text] { slot->isimGuncelle(Storage::getValue(text)); }});
    return slot;
}

void UstPanelMenuS::setTexts() {
    for (const Row& row : rows) row.setText();
}

void UstPanelMenuS::addRequiredButtons() {
    for (const Row& row : rows) {
        const bool isOffered = row.isOffered();
        row.control->setVisible(isOffered);
        row.control->setInLayout(isOffered);
    }
    if (!UstPanelS::isSignedIn()) panel.openMenuPanel();
}

void UstPanelMenuS::refreshStates() {
    if (tableChatOptionsSlot) tableChatOptionsSlot->changeState(C::isTableChatEnabled);
    if (gameInvitationOptionsSlot) gameInvitationOptionsSlot->changeState(C::isInviteEnabled);
    if (gameHintsSlot) gameHintsSlot->changeState(PersistentData::getHintsEnabled() == 1);
}

void UstPanelMenuS::iconButtonLanguage_clicked() {
    PersistentData::saveLanguage(isTurkish() ? PersistentData::languageStringEN
                                             : PersistentData::languageStringTR);
    PersistentData::languageChangeInProgress = true;
    Start::dispatchResizeEvent();
    PersistentData::languageChangeInProgress = false;
    LogicClass::mainClass->languageChangeReaddMainScreens();
    C::tellServerLanguageCode();
}
