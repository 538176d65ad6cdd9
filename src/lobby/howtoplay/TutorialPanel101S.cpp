#include "lobby/howtoplay/TutorialPanel101S.h"

#include "facades/C.h"
#include "texts/Storage.h"

TutorialPanel101S::TutorialPanel101S()
    : HowToPlayPanel({.size = {1100, 630},
                      .hasHeading = true,
                      .isCloseButtonBlue = false,
                      .dimming = 0.9,
                      .close = &MainClassS::removeTutorialPanel101}) {}

void TutorialPanel101S::fillPage() {
    addText(Storage::getValue("Tuto101_01") + inWords(C::club_each_play_gives_point) +
            Storage::getValue("Tuto101_02"));
}
