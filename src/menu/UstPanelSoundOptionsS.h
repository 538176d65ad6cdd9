#pragma once
#include "menu/SidePageWithRows.h"
#include "model/OfOneAccount.h"

class PistiPageHead;
class SoundOptionsSlotS;
class UstPanelS;

/** The page on which players choose the sounds that they want to hear. A change takes effect at once. The
 * client sends it to the server some seconds later, so that several changes need only one packet. */
class UstPanelSoundOptionsS : public SidePageWithRows {
public:
    explicit UstPanelSoundOptionsS(UstPanelS& panel) : panel(panel) {}
    void refreshStates() override;
    /** Sends the choice to the server, if the player has changed it since the last packet. */
    static void updateServerCallForSounds();

protected:
    void initialize() override;
    void setTexts() override;

private:
    void takeOver();

    UstPanelS& panel;
    /** Exists in Pişti only. */
    Ref<PistiPageHead> head;
    std::array<Ref<SoundOptionsSlotS>, 5> switches;
    /** True while the page itself sets the switches. These changes aren't choices of the player. */
    bool dontCheckNow = false;
    /** Static, so that a change is also sent after the page was closed. */
    static inline bool needToSendSoundStateChange = false;
    static inline const OfOneAccount change{[] { needToSendSoundStateChange = false; }};
};
