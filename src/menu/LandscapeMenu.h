#pragma once
#include "menu/UstPanelMenuS.h"

class SoundOptionsSlotS;

/** The general options: language, switches, and the way out. */
class LandscapeMenu : public UstPanelMenuS {
public:
    using UstPanelMenuS::UstPanelMenuS;
    /** Table chat, invitations or hints were switched. */
    void refreshStates() override;

private:
    void addRows() override;
    Ref<SoundOptionsSlotS> offerSwitch(const char* text, Condition isOffered,
                                       std::function<void(bool)> action);

    /** Hints are for Rummy 500 only. */
    Ref<SoundOptionsSlotS> tableChatOptionsSlot, gameInvitationOptionsSlot, gameHintsSlot;
};
