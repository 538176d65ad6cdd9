#include "lobby/howtoplay/TutorialPanel101S.h"

#include "facades/C.h"
#include "texts/Storage.h"

TutorialPanel101S::TutorialPanel101S()
    : HowToPlayPanel({.size = {1100, 630},
                      .hasHeading = true,
                      .dimming = 0.9,
                      .close = &MainClassS::removeTutorialPanel101}) {}

void TutorialPanel101S::fillPage() {
    // The text about clubs exists only in Turkish. In English it is empty.
    addText(Storage::getValue("Tuto101") +
            Storage::fill("Tuto101Clubs", {inWords(C::club_each_play_gives_point)}));
}
