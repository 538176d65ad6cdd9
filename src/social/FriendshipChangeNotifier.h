#pragma once
#include "facades/Vocabulary.h"
#include "model/Observers.h"
#include "social/ArkadasData.h"

class MButtonIconSquare;

/** The interface for views that show friends. A view must remove itself from the
 * notifier before it is destroyed. */
class FriendshipChangeObserver {
public:
    virtual void friendsRequestsArrived(const ArkadasRecords& friends) = 0;
    /** A friend has come online or gone offline, or the server has sent the name and picture of a player. */
    virtual void friendStateChange(const ArkadasRecord& changed) = 0;

protected:
    ~FriendshipChangeObserver() = default;
};

/** Keeps the list of our friends and of friend requests, and informs its observers about changes. */
class FriendshipChangeNotifier {
public:
    static void addObserver(FriendshipChangeObserver* observer) { observers.add(observer); }
    static void removeObserver(FriendshipChangeObserver* observer) { observers.remove(observer); }

    static inline ArkadasRecords dataArray;
    /** The button in the top bar that is shown while a friend request waits for our answer. */
    static inline Ref<MButtonIconSquare> shortcutButton;
    static void makeShortcutButtonRemoved();

    // These functions are called when a packet from the server has been read.
    static void friendsRequestsArrived(const ArkadasRecords& friends);
    static void friendStateChange(const std::string& account, bool isOnline);
    static void friendNamePictureReceive(const std::string& account, const std::string& name, int picture,
                                         int pictureIndex, const std::string& socialId);

    /** The state of our friendship with this account: one of the `dbFriend...` values in ArkadasListesi. */
    static int getFriendStateWithFID(const std::string& account);
    static int indexOfFriendFID(const std::string& account) { return dataArray.indexOf(account); }
    /** The server's number for our friendship with this account, or -1 if we aren't friends. */
    static double getDBfriendID(const std::string& account);

private:
    static void showShortcutButton();

    static inline Observers<FriendshipChangeObserver> observers;
};
