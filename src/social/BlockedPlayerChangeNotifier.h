#pragma once
#include "model/Observers.h"
#include "social/ArkadasData.h"

/** A view that shows blocked players. It takes itself off the notifier before it goes. */
class BlockedPlayerChangeObserver {
public:
    virtual void blocksArrived(const ArkadasRecords& blocks) = 0;
    /** The answer to a request of ours; the result is one of ArkadasListesi's. */
    virtual void blockStatusChange(const std::string& account, bool isBlocked, int result) = 0;
    /** One got a name and a picture. */
    virtual void blockStatusChange2(const ArkadasRecord& changed) = 0;

protected:
    ~BlockedPlayerChangeObserver() = default;
};

/** Whom we have blocked, and who wants to hear of changes. */
class BlockedPlayerChangeNotifier {
public:
    static void addObserver(BlockedPlayerChangeObserver* observer) { observers.add(observer); }
    static void removeObserver(BlockedPlayerChangeObserver* observer) { observers.remove(observer); }

    static inline ArkadasRecords dataArray;

    // What the server tells
    static void blocksArrived(const ArkadasRecords& blocks);
    /** Changes no record: a new list follows. */
    static void blockStatusChange(const std::string& account, bool isBlocked, int result);
    static void blockStatusChange2(const std::string& account, const std::string& name, int picture,
                                   int pictureIndex, const std::string& socialId);

    static bool getBlockStateWithFID(const std::string& account);

private:
    static inline Observers<BlockedPlayerChangeObserver> observers;
};
