// Functions of the screen manager for the how-to-play panels. There is one panel for each game.
#include "facades/MainClassS.h"
#include "lobby/howtoplay/TutorialPanel101S.h"
#include "lobby/howtoplay/TutorialPanelGinS.h"
#include "lobby/howtoplay/TutorialPanelOkeyS.h"
#include "lobby/howtoplay/TutorialPanelRummyS.h"
#include "lobby/howtoplay/TutorialPanelS.h"
#include "ui/screens/PanelSlots.h"

void MainClassS::makeTutorialPanelVisible() { panels().showOnce<TutorialPanelS>(); }
void MainClassS::removeTutorialPanel() { panels().remove<TutorialPanelS>(); }
void MainClassS::makeTutorialPanelOkeyVisible() { panels().showOnce<TutorialPanelOkeyS>(); }
void MainClassS::removeTutorialPanelOkey() { panels().remove<TutorialPanelOkeyS>(); }
void MainClassS::makeTutorialPanelRummyVisible() { panels().showOnce<TutorialPanelRummyS>(); }
void MainClassS::removeTutorialPanelRummy() { panels().remove<TutorialPanelRummyS>(); }
void MainClassS::makeTutorialPanelGinVisible() { panels().showOnce<TutorialPanelGinS>(); }
void MainClassS::removeTutorialPanelGin() { panels().remove<TutorialPanelGinS>(); }
void MainClassS::makeTutorialPanel101Visible() { panels().showOnce<TutorialPanel101S>(); }
void MainClassS::removeTutorialPanel101() { panels().remove<TutorialPanel101S>(); }
