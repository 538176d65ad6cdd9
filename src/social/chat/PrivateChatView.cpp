#include "social/chat/PrivateChatView.h"

#include "model/Player.h"
#include "texts/Storage.h"
#include "ui/MTextArea.h"
#include "ui/buttons/MButton.h"
#include "ui/players/KisiResimGostericiS.h"

void PrivateChatView::addAvatar(const Rectangle& place) {
    avatar = add(make<KisiResimGostericiS>(place.width, place.height, true));
    avatar->moveTo(place.corner());
}

void PrivateChatView::addLog(const Rectangle& place) {
    textContainer = add(make<MTextArea>());
    textContainer->moveTo(place.corner());
    textContainer->resizeNow(place.width, place.height);
}

void PrivateChatView::show(const std::shared_ptr<Player>& partner) {
    name.show(partner->facebookName);
    avatar->loadPlayerAvatar(partner, KisiResimGostericiS::avatarSizeSquare);
}

void PrivateChatView::setTexts() { reportButton->setText(Storage::getValue("ReportP")); }
