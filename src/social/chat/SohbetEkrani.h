#pragma once
#include <string>

class Player;

/** Something for the window of a private chat: what one of the two wrote, or what became of a request. */
struct SohbetBekleyenMesaj {
    std::string senderFID, receiverFID, mesaj;
    /** One of SohbetEkrani's. */
    int code = 0;

    /** The account that we talk with; empty when it isn't our talk. */
    std::string getOppositeSideFID() const;
};

/** The lines of a private chat. */
class SohbetEkrani {
public:
    // How a message fared, as the server tells
    static constexpr int messageSendingResultSuccess = 1;
    static constexpr int messageSendingResultUserNotOnline = 2;
    static constexpr int messageSendingResultYouAreBlocked = 3;
    static constexpr int messageSendingResultYouBlocked = 4;
    static constexpr int messageSendingResultYouNotVipAndNotGranted = 5;

    // What the window itself tells of friendship and blocks
    static constexpr int messageFriendRemovingFailed = 100;
    static constexpr int messageFriendRemovingSuccess = 101;
    static constexpr int messageFriendRequestCreatingFailed = 102;
    static constexpr int messageFriendRequestCreatingSuccess = 103;
    static constexpr int messageFriendRequestCreatingRelationshipExist = 104;
    static constexpr int messageFriendRequestCreatingDeletedIsNew = 105;
    static constexpr int messageFriendRequestCreatingSenderMaxFriend = 106;
    static constexpr int messageFriendRequestCreatingTargetMaxRequest = 107;
    static constexpr int messageFriendRequestCreatingSenderMaxRequest = 108;
    static constexpr int messageBlockChangeFailed = 109;
    static constexpr int messageBlockChangeBlocked = 110;
    static constexpr int messageBlockChangeUnBlocked = 111;
    static constexpr int messageBlockChangeMaxBlockAmount = 112;
    static constexpr int messageFriendRequestCreatingOneOfYouBlocked = 113;
    static constexpr int messageFriendRequestCreatingNotVIP = 114;
    static constexpr int messageEmptySBM = -1;

    /** The line as markup in colours of our own, with a cue for new words; empty when there is nothing to
     * tell. */
    static std::string privateChatPanelMessageTextProducer(const SohbetBekleyenMesaj& message,
                                                           const Player& partner);
};
