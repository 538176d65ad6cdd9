#include "social/FriendRowView.h"

#include "model/Player.h"
#include "texts/Storage.h"
#include "ui/buttons/MButton.h"
#include "ui/players/KisiResimGostericiS.h"

void FriendRowView::addAvatar(const Rectangle& place) {
    avatar = add(make<KisiResimGostericiS>(place.width, place.height, true));
    avatar->moveTo(place.corner());
}

void FriendRowView::placeButton(const Ref<MButton>& button, const Rectangle& place) {
    add(button)->moveTo(place.corner());
}

void FriendRowView::show(const std::shared_ptr<Player>& player) {
    avatar->loadPlayerAvatar(player, KisiResimGostericiS::avatarSizeSquare);
    nameLabel.show(player->facebookName);
}

void FriendRowView::showState(bool isOnline) {
    stateLabel.show(Storage::getValue(isOnline ? "Online" : "Offline"));
}
