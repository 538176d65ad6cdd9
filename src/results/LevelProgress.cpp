#include "results/LevelProgress.h"

#include "assets/Assets.h"
#include "facades/Start.h"
#include "model/OurPlayer.h"
#include "ui/DesignUnits.h"
#include "ui/MStaticPlumo.h"

namespace {

// Design units, from the star's left edge
constexpr Rectangle barPlace{25, 9.5, 133.3, 21.3}, framePlace{23.3, 7.5, 136.7, 25.3},
    starPlace{0, 0, 42, 40};
constexpr double progressSize = 16, progressTop = 8, levelSize = 15, levelTop = 12;

Ref<Label> numberIn(const Rectangle& place, double size, double top) {
    const auto label =
        MStaticPlumo::getUbuntuLabel(Start::sV(size), engine::white, TextAlign::center, 0, false, true);
    label->setWidth(Start::sV(place.width));
    label->moveTo({Start::sV(place.x), Start::sV(top)});
    return label;
}

}  // namespace

void LevelProgress::initialize() {
    bar = add(make<ProgressBar>());
    bar->setBackground(make<Image>(getTex(Assets::progressBkg2)));
    bar->setFill(make<Image>(getTex(Assets::progressInside2)));
    placed(bar, barPlace);
    addPicture(*this, Assets::progressTop, framePlace);
    progressText = add(numberIn(barPlace, progressSize, progressTop));
    addPicture(*this, Assets::star3, starPlace);
    levelLabel = add(numberIn(starPlace, levelSize, levelTop));
    refreshExperienceAndLevelText();
}

void LevelProgress::refreshExperienceAndLevelText() {
    const int range = OurPlayer::levelUpExperienceRange;
    const int done = range - OurPlayer::levelUpExperienceRemain;
    MStaticPlumo::setTextToLabel(progressText, std::to_string(done) + " / " + std::to_string(range));
    bar->setValue(range > 0 ? double(done) / range : 0);
    MStaticPlumo::setTextToLabel(levelLabel, std::to_string(OurPlayer::us.level));
}
