#include "ui/players/FramedAvatar.h"

#include "ui/DesignUnits.h"
#include "ui/players/KisiResimGostericiS.h"

namespace {
/** Of the frame's side: the frame covers the face's edge. */
constexpr double faceShare = 0.84;
}  // namespace

FramedAvatar::FramedAvatar(Container& parent, const Rectangle& place, bool isIndividual) {
    const double side = Start::sV(place.width * faceShare);
    face = parent.add(make<KisiResimGostericiS>(side, side, isIndividual));
    face->addRoundishMask(KisiResimGostericiS::octagon);
    frame = addPicture(parent, Assets::mprofileImgFrame, place);
    face->moveTo({frame->x() + std::round((frame->width() - side) / 2),
                  frame->y() + std::round((frame->height() - side) / 2)});
}

void FramedAvatar::show(const std::shared_ptr<Player>& player) {
    face->loadPlayerAvatar(player, KisiResimGostericiS::avatarSizeSquare);
}

void FramedAvatar::setVisible(bool value) {
    face->setVisible(value);
    frame->setVisible(value);
}
