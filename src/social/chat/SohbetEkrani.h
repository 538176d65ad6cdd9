#pragma once
#include <string>

class Player;

/** An entry in the window of a private chat: a message of one of the two players,
 * or the result of a request. */
struct SohbetBekleyenMesaj {
    std::string senderFID, receiverFID, mesaj;
    /** One of the `message...` values in SohbetEkrani. */
    int code = 0;

    /** The account of the other player, or an empty text if the message is neither from us nor to us. */
    std::string getOppositeSideFID() const;
};

/** Makes the lines that the window of a private chat shows. */
class SohbetEkrani {
public:
    // The results of sending a message, as the server reports them
    static constexpr int messageSendingResultSuccess = 1;
    static constexpr int messageSendingResultUserNotOnline = 2;
    static constexpr int messageSendingResultYouAreBlocked = 3;
    static constexpr int messageSendingResultYouBlocked = 4;
    static constexpr int messageSendingResultYouNotVipAndNotGranted = 5;

    // Results about friendship and blocks, which the client itself adds to the chat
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

    /** Returns the line for a message, with markup for its colours. Also plays a sound for messages from
     * players. The result is empty if there is nothing to show. */
    static std::string privateChatPanelMessageTextProducer(const SohbetBekleyenMesaj& message,
                                                           const Player& partner);
};
