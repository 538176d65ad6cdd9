#pragma once

/** The server's numbers for friendships and blocks. */
struct ArkadasListesi {
    // The states of a friendship
    static constexpr int dbFriendWaiting = 0;
    static constexpr int dbFriendAccepted = 1;
    /** There is no friendship. It has ended, or there never was one. */
    static constexpr int dbFriendDeleted = 2;
    /** We have sent a friend request and wait for the answer. Only the client uses this
     * value. The server never sends it. */
    static constexpr int dbFriendClientSideNotReceivedReplyYet = 3;

    // The results of requests about friendships
    static constexpr int friendErrorRemoveFailed = 10;
    static constexpr int friendErrorRemoveSuccess = 11;
    static constexpr int friendErrorRequestReplyFailed = 12;
    static constexpr int friendErrorRequestReplyFailedSenderMaxFriend = 13;
    static constexpr int friendErrorRequestReplyFailedTargetMaxFriend = 14;
    static constexpr int friendErrorRequestCreatingFailed = 15;
    static constexpr int friendErrorRequestCreatingSuccess = 16;
    static constexpr int friendErrorRequestCreatingAlreadyExist = 17;
    /** The request is refused, because an earlier friendship or request of the two
     * players ended less than a day ago. */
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
