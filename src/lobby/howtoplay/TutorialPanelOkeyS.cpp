#include "lobby/howtoplay/TutorialPanelOkeyS.h"

#include "facades/C.h"
#include "texts/Storage.h"
#include "ui/DesignUnits.h"

namespace {

// Design units
constexpr Size tilesPicture{956, 100}, chatPicture{137, 67};

}  // namespace

TutorialPanelOkeyS::TutorialPanelOkeyS()
    : HowToPlayPanel({.size = {870, 620},
                      .hasHeading = false,
                      .dimming = 0.85,
                      .close = &MainClassS::removeTutorialPanelOkey,
                      .textSide = 44}) {}

void TutorialPanelOkeyS::fillPage() {
    addText(Storage::getValue("TutoOkey01"));
    addPicture(page(), Assets::imageTutorial,
               {0, 0, textWidth(), textWidth() * tilesPicture.height / tilesPicture.width});
    addText(Storage::getValue("TutoOkey02"));
    addPicture(page(), Assets::imageTutorialChat, {0, 0, chatPicture.width, chatPicture.height});
    addText(waysAndRewards());
}

std::string TutorialPanelOkeyS::waysAndRewards() {
    std::string text;
    const auto say = [&](const char* key) { text += Storage::getValue(key); };
    const auto sayWith = [&](const char* key, double number) {
        text += Storage::fill(key, {inWords(number)});
    };
    const bool hasPots = C::client_show_canak_saloons;
    say(hasPots ? "TutoOkey03PotVersion" : "TutoOkey03");
    if (C::game_faceup_tile_showing_reward > 0)
        sayWith("TutoOkeyFaceupTile", C::game_faceup_tile_showing_reward);
    if (C::game_okey_finish_reward > 0 || C::game_double_finish_reward > 0) {
        say("TutoOkeySpecialEndHead");
        if (C::game_okey_finish_reward > 0) sayWith("TutoOkeySpecialEndOkey", C::game_okey_finish_reward);
        if (hasPots) say("TutoOkeySpecialEndPot");
        if (C::game_double_finish_reward > 0)
            sayWith("TutoOkeySpecialEndDouble", C::game_double_finish_reward);
        if (C::game_special_end_increase_start_at > 0 && C::game_special_end_increase_multiplier > 0)
            text += Storage::fill("TutoOkeySpecialEndIncrease",
                                  {inWords(C::game_special_end_increase_start_at),
                                   inWords(C::game_special_end_increase_multiplier)});
        say("TutoOkeySpecialEndFinal");
    }
    say("TutoOkey04");
    return text;
}
