// The question that ends a friendship.
#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/MainClassS.h"
#include "facades/Start.h"
#include "model/Player.h"
#include "protocol/Packet.h"
#include "social/FriendshipChangeNotifier.h"
#include "texts/Storage.h"
#include "ui/dialogs/Question.h"

void MainClassS::makeDoYouWantToDeleteFriendPanelVisible(const PlayerRecord& player,
                                                         const Ref<PrivateChatPanelS>& chatPanel) {
    if (!player) return;
    const auto removeFriend = [this, player, chatPanel] {
        const double friendship = FriendshipChangeNotifier::getDBfriendID(player->facebookID);
        if (friendship == -1) return;
        Packet packet(C::packetCodeFriendRemove);
        packet.putDouble(friendship);
        packet.putUTFStringWithShortInformer(player->facebookID);
        Start::logicClass->sendPacketToHost(packet);
        if (chatPanel) showFriendRemovalInProgress(chatPanel);  // it may have been closed meanwhile
    };
    const Question question{.text = Storage::getValue("FriDeletePart1") + player->facebookName +
                                    Storage::getValue("FriDeletePart2"),
                            .yes = "Delete",
                            .no = "No",
                            .onYes = removeFriend};
    // An open one is about this player from now on.
    question.putTo(*ask<struct DeleteFriend>(question));
}
