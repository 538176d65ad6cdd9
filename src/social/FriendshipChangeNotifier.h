#pragma once
#include "facades/Vocabulary.h"
#include "model/Observers.h"
#include "social/ArkadasData.h"

class MButtonIconSquare;

/** A view that shows friends. It takes itself off the notifier before it goes. */
class FriendshipChangeObserver {
public:
    virtual void friendsRequestsArrived(const ArkadasRecords& friends) = 0;
    /** One of them came, went, or got a name and a picture. */
    virtual void friendStateChange(const ArkadasRecord& changed) = 0;

protected:
    ~FriendshipChangeObserver() = default;
};

/** Our friends and everybody's requests to be one, and who wants to hear of changes. */
class FriendshipChangeNotifier {
public:
    static void addObserver(FriendshipChangeObserver* observer) { observers.add(observer); }
    static void removeObserver(FriendshipChangeObserver* observer) { observers.remove(observer); }

    static inline ArkadasRecords dataArray;
    /** On the top bar while somebody waits for our answer. */
    static inline Ref<MButtonIconSquare> shortcutButton;
    static void makeShortcutButtonRemoved();

    // What the server tells
    static void friendsRequestsArrived(const ArkadasRecords& friends);
    static void friendStateChange(const std::string& account, bool isOnline);
    static void friendNamePictureReceive(const std::string& account, const std::string& name, int picture,
                                         int pictureIndex, const std::string& socialId);

    /** One of ArkadasListesi's. */
    static int getFriendStateWithFID(const std::string& account);
    static int indexOfFriendFID(const std::string& account) { return dataArray.indexOf(account); }
    /** The server's number of our friendship, or -1 when we aren't friends. */
    static double getDBfriendID(const std::string& account);

private:
    static void showShortcutButton();

    static inline Observers<FriendshipChangeObserver> observers;
};
