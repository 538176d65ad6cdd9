#include "ui/players/FramedAvatar.h"

#include "ui/DesignUnits.h"
#include "ui/players/KisiResimGostericiS.h"

namespace {
/** The width of the frame's rim, as a share of the whole frame. The player's picture is placed inside the
 * rim. */
constexpr double rimShare = 1.0 / 14;
}  // namespace

FramedAvatar::FramedAvatar(Container& parent, const Rectangle& place, Picture picture)
    : isSecond(picture == Picture::secondLent) {
    const double rim = std::round(place.width * rimShare), side = std::round(place.width) - 2 * rim;
    face = parent.add(make<KisiResimGostericiS>(side, side, picture == Picture::own));
    face->addRoundishMask(KisiResimGostericiS::octagon);
    frame = addPicture(parent, Assets::mprofileImgFrame, place);
    face->moveTo({frame->x() + rim, frame->y() + rim});
    // The row behind the picture must receive the touches.
    face->setTouchable(false);
    frame->setTouchable(false);
}

void FramedAvatar::show(const std::shared_ptr<Player>& player) {
    face->loadPlayerAvatar(player, KisiResimGostericiS::avatarSizeSquare, isSecond);
    frame->setVisible(player != nullptr);
}
