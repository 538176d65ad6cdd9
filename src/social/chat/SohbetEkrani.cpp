#include "social/chat/SohbetEkrani.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/Tools.h"
#include "facades/C.h"
#include "facades/Start.h"
#include "model/OurPlayer.h"
#include "model/TableChatStringManager.h"
#include "texts/Storage.h"

namespace {

constexpr const char *ourColor = "00e636", *partnersColor = "0099ff";
/** For Pişti, where the messages have a white background. */
constexpr const char* noticeColorOnWhite = "0033FF";

using S = SohbetEkrani;

constexpr struct {
    int code;
    const char* key;
} notices[] = {{S::messageSendingResultUserNotOnline, "Message01"},
               {S::messageSendingResultYouAreBlocked, "Message03"},
               {S::messageSendingResultYouBlocked, "Message04"},
               {S::messageSendingResultYouNotVipAndNotGranted, "Message05"},
               {S::messageFriendRemovingFailed, "Message02"},
               {S::messageFriendRemovingSuccess, "Message06"},
               {S::messageFriendRequestCreatingFailed, "Message07"},
               {S::messageFriendRequestCreatingSuccess, "Message08"},
               {S::messageFriendRequestCreatingRelationshipExist, "Message09"},
               {S::messageFriendRequestCreatingDeletedIsNew, "Message10"},
               {S::messageFriendRequestCreatingSenderMaxFriend, "Message11"},
               {S::messageFriendRequestCreatingTargetMaxRequest, "Message12"},
               {S::messageFriendRequestCreatingSenderMaxRequest, "Message13"},
               {S::messageFriendRequestCreatingOneOfYouBlocked, "Message14"},
               {S::messageBlockChangeFailed, "Message15"},
               {S::messageBlockChangeBlocked, "Message16"},
               {S::messageBlockChangeUnBlocked, "Message17"},
               {S::messageBlockChangeMaxBlockAmount, "Message18"},
               {S::messageFriendRequestCreatingNotVIP, "Message19"}};

std::string colored(const char* color, const std::string& text) {
    return fmt::format("<font color='#{}'>{}</font>", color, text);
}

std::string wordsOf(const SohbetBekleyenMesaj& message, const Player& partner) {
    const bool isOurs = message.senderFID == OurPlayer::us.facebookID;
    // `stringiVer` removes the markup from names and messages, so that players can't colour their text.
    const std::string name =
        TableChatStringManager::stringiVer(isOurs ? OurPlayer::us.facebookName : partner.facebookName) + ": ";
    const std::string text = TableChatStringManager::stringiVer(message.mesaj);
    const bool isNameColored = Start::isHorizontalNewUI && !engine::Tools::doesContainArabicLetter(name) &&
                               !engine::Tools::doesContainArabicLetter(text);
    return (isNameColored ? colored(isOurs ? ourColor : partnersColor, name) : name) + text;
}

}  // namespace

std::string SohbetBekleyenMesaj::getOppositeSideFID() const {
    const std::string& us = OurPlayer::us.facebookID;
    if (senderFID == us) return receiverFID;
    return receiverFID == us ? senderFID : "";
}

std::string SohbetEkrani::privateChatPanelMessageTextProducer(const SohbetBekleyenMesaj& message,
                                                              const Player& partner) {
    if (message.code == messageSendingResultSuccess) {
        C::playPrivateChatSound();
        return wordsOf(message, partner);
    }
    const auto* notice =
        std::ranges::find_if(notices, [&](const auto& each) { return each.code == message.code; });
    if (notice == std::end(notices)) return "";
    return colored(Start::isHorizontalNewUI ? partnersColor : noticeColorOnWhite,
                   Storage::getValue(notice->key));
}
