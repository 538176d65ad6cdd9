#include "events/league/LeagueMedalsPanel.h"

#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "model/OurPlayer.h"
#include "texts/Storage.h"
#include "ui/players/LeagueSigns.h"

namespace {

// Design units
constexpr Rectangle groundPlace{174, 60, 931, 637}, ribbonPlace{438.5, 24, 403, 106};
constexpr double titleMiddle = 72, tipMiddle = 640;
constexpr Point closePlace{1034, 76}, firstTile{277, 158}, tileStep{267, 229};
constexpr int columns = 3;
constexpr Size boxSize{192, 165};
constexpr double besideName = 10;
constexpr double boxTop = 54, medalHeight = 100, leagueMiddle = 130, countMiddle = 174;
constexpr double lightSide = 160, lightMiddle = 58, lightAlpha = 0.5, notYetWon = 0.4;
constexpr double emptySide = 32, emptyAlpha = 0.1;

}  // namespace

LeagueMedalsPanel::LeagueMedalsPanel(std::shared_ptr<Player> player)
    : EventPanel(noDimming), player(std::move(player)) {}

void LeagueMedalsPanel::initialize() {
    EventPanel::initialize();
    addPicture(*this, Assets::purplePanelBG, groundPlace);
    addPicture(*this, Assets::ribbonWithShadow, ribbonPlace);
    write(*this, {ribbonPlace.x + 60, titleMiddle, ribbonPlace.width - 120}, {.sizes = {28, 20}},
          Storage::getValue("LeagueMedals"));

    const auto& medals = player->medals;
    for (std::size_t level = 0; level < medals.size(); ++level)
        addMedal(static_cast<int>(level), medals[level]);
    const bool hasNone = std::ranges::none_of(medals, [](int count) { return count > 0; });
    if (hasNone && player->facebookID == OurPlayer::us.facebookID)
        write(*this, {groundPlace.x, tipMiddle, groundPlace.width}, {.sizes = {22}},
              Storage::getValue("MedalsTip"));
    addCloseButton(closePlace, [] { screens().removeLeagueMedalsPanel(); });
}

void LeagueMedalsPanel::addMedal(int level, int count) {
    const double left = firstTile.x + level % columns * tileStep.x;
    const double top = firstTile.y + double(level / columns) * tileStep.y;
    const double middle = left + boxSize.width / 2;
    const bool isWon = count > 0;
    addPicture(*this, Assets::grayArea01, {left, top + boxTop, boxSize.width, boxSize.height});
    if (isWon)
        addPicture(*this, Assets::Shine, around({middle, top + lightMiddle}, {lightSide, lightSide}))
            ->setAlpha(lightAlpha);
    const auto medal = add(LeagueSigns::getMedalImage(level, medalHeight));
    medal->moveTo({std::round(middle - medal->width() / 2), top});
    if (!isWon) medal->setAlpha(notYetWon);

    write(*this, {left + besideName, top + leagueMiddle, boxSize.width - 2 * besideName},
          {.sizes = {24, 18}, .color = LeagueSigns::getLeagueColor(level)},
          LeagueSigns::getLeagueString(level));
    if (isWon)
        write(*this, {left, top + countMiddle, boxSize.width}, {.sizes = {22, 16}},
              Storage::fill("MedalCount", {std::to_string(count)}));
    else
        addPicture(*this, Assets::emptySign, around({middle, top + countMiddle}, {emptySide, emptySide}))
            ->setAlpha(emptyAlpha);
}
