#pragma once
#include "menu/UstPanelMenuS.h"

class SoundOptionsSlotS;

/** The first page of the side panel in the landscape games. It contains the general options, such as the
 * language, and the button for signing out. */
class LandscapeMenu : public UstPanelMenuS {
public:
    using UstPanelMenuS::UstPanelMenuS;
    /** Sets the switches to the current settings, for example after a login. */
    void refreshStates() override;

private:
    void addRows() override;
    Ref<SoundOptionsSlotS> offerSwitch(const char* text, Condition isOffered,
                                       std::function<void(bool)> action);

    /** `gameHintsSlot` exists in Rummy 500 only. */
    Ref<SoundOptionsSlotS> tableChatOptionsSlot, gameInvitationOptionsSlot, gameHintsSlot;
};
