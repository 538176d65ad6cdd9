#include "social/BlockedPlayerChangeNotifier.h"

#include "model/OfOneAccount.h"

namespace {
const OfOneAccount blocks([] { BlockedPlayerChangeNotifier::blocksArrived({}); });
}

void BlockedPlayerChangeNotifier::blocksArrived(const ArkadasRecords& blocks) {
    dataArray = blocks;
    observers.tell(&BlockedPlayerChangeObserver::blocksArrived, dataArray);
}

void BlockedPlayerChangeNotifier::blockStatusChange(const std::string& account, bool isBlocked, int result) {
    observers.tell(&BlockedPlayerChangeObserver::blockStatusChange, account, isBlocked, result);
}

void BlockedPlayerChangeNotifier::blockStatusChange2(const std::string& account, const std::string& name,
                                                     int picture, int pictureIndex,
                                                     const std::string& socialId) {
    const auto changed = dataArray.find(account);
    if (!changed) return;
    changed->receiveDetails(name, picture, pictureIndex, socialId);
    observers.tell(&BlockedPlayerChangeObserver::blockStatusChange2, changed);
}

bool BlockedPlayerChangeNotifier::getBlockStateWithFID(const std::string& account) {
    return std::ranges::any_of(dataArray, [&](const auto& each) { return each->fid1 == account; });
}
