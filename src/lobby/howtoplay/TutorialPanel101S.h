#pragma once
#include "lobby/howtoplay/HowToPlayPanel.h"

class TutorialPanel101S : public HowToPlayPanel {
public:
    TutorialPanel101S();

private:
    void fillPage() override;
};
