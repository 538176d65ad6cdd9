#include "ui/players/ProfileView.h"

#include "model/Player.h"
#include "ui/DesignUnits.h"
#include "ui/buttons/MButtonVariants.h"
#include "ui/buttons/VArezaControlMovable.h"
#include "ui/players/KisiBilgiEkrani2S.h"
#include "ui/players/KisiResimGostericiS.h"

Ref<KisiResimGostericiS> ProfileView::addAvatar(const Rectangle& place) {
    avatar = add(make<KisiResimGostericiS>(place.width, place.height, true));
    avatar->moveTo(place.corner());
    return avatar;
}

void ProfileView::addGround(const engine::TextureRef& picture) {
    constexpr double headHeight = 140;
    addPicture(*this, picture, {0, 0, width(), height()});
    handle = add(make<VArezaControlMovable>());
    handle->resizeTo({width(), headHeight});
}

void ProfileView::addMarks(Point place) {
    marks = add(make<Container>());
    marks->moveTo(place);
    fireMark = addPicture(*marks, Assets::profileFire, {0, 0, markSide, markSide});
    shieldMark = addPicture(*marks, Assets::profileShield, {0, 0, markSide, markSide});
}

Ref<MButton> ProfileView::addCloseButton(const Rectangle& place) {
    const auto button = addButton<MButtonClose>(place, &Popup::close);
    button->setName("close");
    return button;
}

void ProfileView::show(const ProfileNews& news) {
    avatar->loadPlayerAvatar(news.player, KisiResimGostericiS::avatarSizeNormal);
    chatButton->setVisible(!news.isUs);
    reportButton->setVisible(!news.isUs);
    fireMark->setVisible(news.player->isBOOST);
    shieldMark->setVisible(news.player->isSHIELD);
    shieldMark->setX(news.player->isBOOST ? markStep : 0);
}
