#include "social/MItemRendererFriendsData.h"

#include "facades/LogicClass.h"
#include "facades/Start.h"
#include "model/Player.h"
#include "social/ArkadasData.h"
#include "social/LandscapeFriendRow.h"
#include "social/PacketRequesting.h"
#include "social/PistiFriendRow.h"
#include "texts/Storage.h"
#include "ui/buttons/MButton.h"

MItemRendererFriendsData::MItemRendererFriendsData(SocialPage type)
    : type(type),
      look(Start::isPisti ? Ref<FriendRowView>(make<PistiFriendRow>(type)) : make<LandscapeFriendRow>(type)) {
    resizeTo({look->width(), look->height()});
}

void MItemRendererFriendsData::initialize() {
    ListRow::initialize();
    add(look);
    using Row = MItemRendererFriendsData;
    if (type == SocialPage::friends) addAction("View", Meaning::neutral, &Row::view);
    if (type == SocialPage::blockedPlayers) addAction("Unblock", Meaning::bad, &Row::unblock);
    if (type == SocialPage::requests) {
        addAction("Accept", Meaning::good, &Row::accept);
        addAction("Deny", Meaning::bad, &Row::deny);
    }
}

void MItemRendererFriendsData::addAction(const char* textKey, Meaning meaning,
                                         void (MItemRendererFriendsData::*act)()) {
    const auto button = look->addButton(meaning);
    button->on(Event::triggered, this, [this, act] {
        if (data<ArkadasData>()) (this->*act)();
    });
    actions.push_back({textKey, button});
}

void MItemRendererFriendsData::commitData() {
    const auto record = data<ArkadasData>();
    if (!record) return;
    const auto player = record->createPlayerFromCurrentData();
    if (type != SocialPage::blockedPlayers) player->makeCanShowProfileTrue();
    look->show(player);
    if (!record->nameClientSideRecevied) record->requestName();

    if (type == SocialPage::friends) look->showState(record->isOnline);
    for (std::size_t i = 0; i < actions.size(); ++i) setBusy(i, false);
}

void MItemRendererFriendsData::setBusy(std::size_t action, bool isBusy) {
    const auto& [textKey, button] = actions[action];
    button->setText(Storage::getValue(isBusy ? "Processing" : textKey));
    look->setBusy(action, isBusy);
}

// ---- The actions of the buttons. A button that sends a request shows "Processing" until the server has sent
// a new list.

void MItemRendererFriendsData::view() {
    Start::logicClass->openPrivateChatWith(data<ArkadasData>()->createPlayerFromCurrentData());
}

void MItemRendererFriendsData::accept() {
    PacketRequesting::sendAnswerToFriendshipRequest(true, *data<ArkadasData>());
    setBusy(0, true);
}

void MItemRendererFriendsData::deny() {
    PacketRequesting::sendAnswerToFriendshipRequest(false, *data<ArkadasData>());
    setBusy(1, true);
}

void MItemRendererFriendsData::unblock() {
    PacketRequesting::sendPlayerBlockPacket(*data<ArkadasData>(), PacketRequesting::unblock);
    setBusy(0, true);
}
