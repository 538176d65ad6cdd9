#pragma once
#include "lobby/howtoplay/HowToPlayPanel.h"

class TutorialPanelGinS : public HowToPlayPanel {
public:
    TutorialPanelGinS();

private:
    void fillPage() override;
};
