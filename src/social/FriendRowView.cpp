#include "social/FriendRowView.h"

#include "model/Player.h"
#include "texts/Storage.h"
#include "ui/DesignUnits.h"
#include "ui/buttons/MButton.h"
#include "ui/players/KisiResimGostericiS.h"

void FriendRowView::addAvatar(const Rectangle& place) {
    avatar = add(make<KisiResimGostericiS>(Start::sV(place.width), Start::sV(place.height), true));
    avatar->moveTo(inWholeUnits(Point{place.x, place.y}));
}

void FriendRowView::placeButton(const Ref<MButton>& button, const Rectangle& place) {
    add(button)->moveTo(inWholeUnits(Point{place.x, place.y}));
}

void FriendRowView::show(const std::shared_ptr<Player>& player) {
    avatar->loadPlayerAvatar(player, KisiResimGostericiS::avatarSizeSquare);
    nameLabel.show(player->facebookName);
}

void FriendRowView::showState(bool isOnline) {
    stateLabel.show(Storage::getValue(isOnline ? "Online" : "Offline"));
}
