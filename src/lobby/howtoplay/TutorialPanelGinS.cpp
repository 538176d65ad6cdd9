#include "lobby/howtoplay/TutorialPanelGinS.h"

#include "texts/Storage.h"

TutorialPanelGinS::TutorialPanelGinS()
    : HowToPlayPanel({.size = {870, 668},
                      .hasHeading = true,
                      .dimming = 0.03,
                      .close = &MainClassS::removeTutorialPanelGin,
                      .textSize = 24}) {}

void TutorialPanelGinS::fillPage() { addText(Storage::getValue("TutoGin01")); }
