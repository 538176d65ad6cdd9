#pragma once
#include "menu/SidePageWithRows.h"
#include "model/OfOneAccount.h"

class PistiPageHead;
class SoundOptionsSlotS;
class UstPanelS;

/** Which sounds the player wants to hear. They follow at once; the server, which keeps the choice, hears of
 * it some seconds later, once for all that was changed by then. */
class UstPanelSoundOptionsS : public SidePageWithRows {
public:
    explicit UstPanelSoundOptionsS(UstPanelS& panel) : panel(panel) {}
    void refreshStates() override;
    /** Sends the choice, if the player has changed it since the last time. */
    static void updateServerCallForSounds();

protected:
    void initialize() override;
    void setTexts() override;

private:
    void takeOver();

    UstPanelS& panel;
    /** Pişti only. */
    Ref<PistiPageHead> head;
    std::array<Ref<SoundOptionsSlotS>, 5> switches;
    /** While the page sets its switches, their changes are not the player's. */
    bool dontCheckNow = false;
    /** Outlives the page: leaving it loses no change. */
    static inline bool needToSendSoundStateChange = false;
    static inline const OfOneAccount change{[] { needToSendSoundStateChange = false; }};
};
