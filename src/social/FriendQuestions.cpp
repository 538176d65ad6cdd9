// The question that ends a friendship.
#include "facades/MainClassS.h"
#include "model/Player.h"
#include "social/PacketRequesting.h"
#include "texts/Storage.h"
#include "ui/dialogs/Question.h"

void MainClassS::makeDoYouWantToDeleteFriendPanelVisible(const PlayerRecord& player,
                                                         const Ref<PrivateChatPanelS>& chatPanel) {
    if (!player) return;
    const auto removeFriend = [this, player, chatPanel] {
        const bool isAsked = PacketRequesting::sendFriendRemoval(player->facebookID);
        if (isAsked && chatPanel)
            showFriendRemovalInProgress(chatPanel);  // it may have been closed meanwhile
    };
    const Question question{.text = Storage::fill("FriDeleteNamed", {player->facebookName}),
                            .yes = "Delete",
                            .no = "No",
                            .onYes = removeFriend};
    // An open one is about this player from now on.
    question.putTo(*ask<struct DeleteFriend>(question));
}
