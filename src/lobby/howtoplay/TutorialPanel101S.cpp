#include "lobby/howtoplay/TutorialPanel101S.h"

#include "facades/C.h"
#include "texts/Storage.h"

TutorialPanel101S::TutorialPanel101S()
    : HowToPlayPanel({.size = {1100, 630},
                      .hasHeading = true,
                      .dimming = 0.9,
                      .close = &MainClassS::removeTutorialPanel101}) {}

void TutorialPanel101S::fillPage() {
    std::string text = Storage::getValue("Tuto101_01");
    // English says nothing of clubs, and so has no place for the points.
    const std::string& afterPoints = Storage::getValue("Tuto101_02");
    if (!afterPoints.empty()) text += inWords(C::club_each_play_gives_point) + afterPoints;
    addText(text);
}
