#pragma once
#include "lobby/howtoplay/HowToPlayPanel.h"

class TutorialPanelOkeyS : public HowToPlayPanel {
public:
    TutorialPanelOkeyS();

private:
    void fillPage() override;
    /** The ways to play and the rewards that the server pays now. */
    static std::string waysAndRewards();
};
