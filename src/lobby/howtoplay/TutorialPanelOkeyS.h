#pragma once
#include "lobby/howtoplay/HowToPlayPanel.h"

class TutorialPanelOkeyS : public HowToPlayPanel {
public:
    TutorialPanelOkeyS();

private:
    void fillPage() override;
    /** The text about the ways to play and about the rewards that the server currently pays. */
    static std::string waysAndRewards();
};
