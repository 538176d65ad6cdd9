// Asks the player whether a friendship should end.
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
        // `chatPanel` is null if the chat window was closed meanwhile.
        if (isAsked && chatPanel) showFriendRemovalInProgress(chatPanel);
    };
    const Question question{.text = Storage::fill("FriDeleteNamed", {player->facebookName}),
                            .yes = "Delete",
                            .no = "No",
                            .onYes = removeFriend};
    // If the question is already open for another player, its text and its action are replaced.
    question.putTo(*ask<struct DeleteFriend>(question));
}
