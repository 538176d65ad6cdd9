#include "ui/players/ClubAmblem.h"

#include "assets/Assets.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "model/ClubDatabase.h"
#include "model/OurPlayer.h"
#include "ui/buttons/ButtonNotificationRound.h"

namespace {
constexpr double highlightAlpha = 0.3;
/** The counter of notifications has its natural size on an emblem of this width, in design units. On smaller
 * emblems the counter is smaller, too. */
constexpr double usualWidth = 80;
}  // namespace

ClubAmblem::ClubAmblem(double width, double height, bool isClickable, bool withNotificationArea)
    : isClickable(isClickable), withNotificationArea(withNotificationArea) {
    resizeTo({width, height});
}

void ClubAmblem::initialize() {
    MTouchObject::initialize();
    if (withNotificationArea) {
        counter = add(make<ButtonNotificationRound>());
        counter->setScale(ownWidth() / usualWidth);
        counter->moveTo({ownWidth() / 2, ownHeight() / 2});
    }
    if (!isClickable) return;
    highlightImage = add(make<Image>(getTex(Assets::amblemHighlight)));
    highlightImage->resizeTo({ownWidth(), ownHeight()});
    highlightImage->setAlpha(highlightAlpha);
    highlightImage->setVisible(false);
    on(Event::triggered, this, [] { openOurClub(); });
}

void ClubAmblem::addAmblemWithIndex(int index) {
    if (index == loadedAmblemIndex) return;
    loadedAmblemIndex = index;
    if (amblemImage) amblemImage->dispose();
    if (index < 0 || Assets::amblems.empty()) return;
    const std::size_t slot = std::size_t(index) < Assets::amblems.size() ? std::size_t(index) : 0;
    amblemImage = addAt(make<Image>(getTex(Assets::amblems[slot])), 0);
    if (amblemImage->width() > amblemImage->height())
        amblemImage->fitWidth(ownWidth());
    else
        amblemImage->fitHeight(ownHeight());
    amblemImage->moveTo({(ownWidth() - amblemImage->width()) / 2, (ownHeight() - amblemImage->height()) / 2});
}

void ClubAmblem::setNotificationCount(int count) {
    if (counter) counter->setNotificationCount(count);
}

void ClubAmblem::stateChanged() {
    if (highlightImage) highlightImage->setVisible(currentState() == STATE_DOWN);
}

void ClubAmblem::openOurClub() {
    screens().makeClubPanelVisible(ClubDatabase::findOrCreateNewData(OurPlayer::us.clubID));
}
