#pragma once
#include "ui/DesignUnits.h"
#include "ui/players/KisiResimGostericiS.h"

/** A face in its golden octagon. Rows that may show one player twice load each face by itself. */
class FramedFace {
public:
    enum class Loads { fromThePlayer, byItself };

    FramedFace() = default;
    FramedFace(Container& parent, Point corner, double side, Loads how = Loads::fromThePlayer) {
        constexpr double rimShare = 1.0 / 14;
        const double rim = std::round(side * rimShare), inner = side - 2 * rim;
        face = parent.add(make<KisiResimGostericiS>(inner, inner, how == Loads::byItself));
        face->moveTo({corner.x + rim, corner.y + rim});
        face->addRoundishMask(KisiResimGostericiS::octagon);
        face->setTouchable(false);
        frame = addPicture(parent, Assets::mprofileImgFrame, {corner.x, corner.y, side, side});
        frame->setTouchable(false);
        isSecond = how == Loads::fromThePlayer;
    }

    void show(const std::shared_ptr<Player>& player) {
        for (const Ref<Node>& part : {Ref<Node>(face), Ref<Node>(frame)}) part->setVisible(player != nullptr);
        // The saloon's list shows the same players, and lends their pictures once.
        face->loadPlayerAvatar(player, KisiResimGostericiS::avatarSizeSquare, isSecond);
    }

private:
    Ref<KisiResimGostericiS> face;
    Ref<Image> frame;
    bool isSecond = false;
};
