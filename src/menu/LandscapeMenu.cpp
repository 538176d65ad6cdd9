#include "menu/LandscapeMenu.h"

#include "facades/C.h"
#include "facades/Start.h"
#include "menu/LanguageOptionsSlotS.h"
#include "menu/LogoutOptionsSlotS.h"
#include "menu/PrivacyPolicyOptionsSlotS.h"
#include "menu/SoundOptionsSlotS.h"
#include "menu/UstPanelS.h"
#include "settings/PersistentData.h"
#include "texts/Storage.h"

void LandscapeMenu::addRows() {
    const auto offerSlot = [this](const Ref<OptionsSlot>& slot, Condition isOffered) {
        offer(slot, std::move(isOffered), [slot] { slot->updateText(); });
    };
    const auto language = make<LanguageOptionsSlotS>();
    language->on(Event::change, this, &LandscapeMenu::iconButtonLanguage_clicked);
    offerSlot(language, always);
    tableChatOptionsSlot = offerSwitch("TableChat", UstPanelS::isSignedIn,
                                       [](bool on) { C::changeIsTableChatEnabled(on, true); });
    gameInvitationOptionsSlot = offerSwitch(
        "GameInv", [] { return UstPanelS::isSignedIn() && C::is_inviting_players_enabled; },
        [](bool on) { C::changeIsInviteEnabled(on, true); });
    if (Start::isRummy)
        gameHintsSlot = offerSwitch("GameHints", UstPanelS::isSignedIn,
                                    [](bool on) { PersistentData::saveHintsEnabled(on ? 1 : 0); });
    offerSlot(make<LogoutOptionsSlotS>(), isLoginKnown);
    offerSlot(make<PrivacyPolicyOptionsSlotS>(), always);
}

Ref<SoundOptionsSlotS> LandscapeMenu::offerSwitch(const char* text, Condition isOffered,
                                                  std::function<void(bool)> action) {
    const auto slot = make<SoundOptionsSlotS>();
    slot->on(Event::change, this, [slot, action = std::move(action)] { action(slot->getState()); });
    offer(slot, std::move(isOffered), [slot, text] { slot->isimGuncelle(Storage::getValue(text)); });
    return slot;
}

void LandscapeMenu::refreshStates() {
    tableChatOptionsSlot->changeState(C::isTableChatEnabled);
    gameInvitationOptionsSlot->changeState(C::isInviteEnabled);
    if (gameHintsSlot) gameHintsSlot->changeState(PersistentData::getHintsEnabled() == 1);
}
