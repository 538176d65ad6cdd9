#pragma once

/** The server's numbers around friends and blocked players. */
struct ArkadasListesi {
    // What two players are to each other
    static constexpr int dbFriendWaiting = 0;
    static constexpr int dbFriendAccepted = 1;
    /** Also for players who never had anything to do with each other. */
    static constexpr int dbFriendDeleted = 2;
    /** Never sent: we asked, and wait for the answer. */
    static constexpr int dbFriendClientSideNotReceivedReplyYet = 3;

    // What became of a request
    static constexpr int friendErrorRemoveFailed = 10;
    static constexpr int friendErrorRemoveSuccess = 11;
    static constexpr int friendErrorRequestReplyFailed = 12;
    static constexpr int friendErrorRequestReplyFailedSenderMaxFriend = 13;
    static constexpr int friendErrorRequestReplyFailedTargetMaxFriend = 14;
    static constexpr int friendErrorRequestCreatingFailed = 15;
    static constexpr int friendErrorRequestCreatingSuccess = 16;
    static constexpr int friendErrorRequestCreatingAlreadyExist = 17;
    /** They were friends, or one had asked, within the last day. */
    static constexpr int friendErrorRequestCreatingDeletedIsNew = 18;
    static constexpr int friendErrorRequestCreatingSenderMaxFriend = 19;
    static constexpr int friendErrorRequestCreatingTargetMaxRequest = 20;
    static constexpr int friendErrorRequestCreatingSenderMaxRequest = 21;
    static constexpr int friendErrorRequestCreatingOneOfYouBlocked = 22;
    static constexpr int friendErrorRequestCreatingNotVIP = 23;

    static constexpr int blockErrorFailed = 1;
    static constexpr int blockErrorSuccess = 2;
    static constexpr int blockErrorMaxBlockAmount = 3;
};
