#pragma once
#include "model/Observers.h"
#include "social/ArkadasData.h"

/** The interface for views that show blocked players. A view must remove itself from the
 * notifier before it is destroyed. */
class BlockedPlayerChangeObserver {
public:
    virtual void blocksArrived(const ArkadasRecords& blocks) = 0;
    /** The server has answered our request to block or unblock a player. `result` is one of the
     * `blockError...` values in ArkadasListesi. */
    virtual void blockStatusChange(const std::string& account, bool isBlocked, int result) = 0;
    /** The server has sent the name and picture of a blocked player. */
    virtual void blockStatusChange2(const ArkadasRecord& changed) = 0;

protected:
    ~BlockedPlayerChangeObserver() = default;
};

/** Keeps the list of players that we have blocked, and informs its observers about changes. */
class BlockedPlayerChangeNotifier {
public:
    static void addObserver(BlockedPlayerChangeObserver* observer) { observers.add(observer); }
    static void removeObserver(BlockedPlayerChangeObserver* observer) { observers.remove(observer); }

    static inline ArkadasRecords dataArray;

    // These functions are called when a packet from the server has been read.
    static void blocksArrived(const ArkadasRecords& blocks);
    /** Informs the observers only. The list isn't changed here, because the server sends a new one. */
    static void blockStatusChange(const std::string& account, bool isBlocked, int result);
    static void blockStatusChange2(const std::string& account, const std::string& name, int picture,
                                   int pictureIndex, const std::string& socialId);

    static bool getBlockStateWithFID(const std::string& account);

private:
    static inline Observers<BlockedPlayerChangeObserver> observers;
};
