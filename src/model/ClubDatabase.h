#pragma once
#include <memory>
#include <vector>

#include "model/ClubData.h"

/** Every club that we have heard of since the login, one record a club. */
class ClubDatabase {
public:
    static std::shared_ptr<ClubData> findOrCreateNewData(double clubID);
    /** What other packets tell of a club in passing. */
    static void addData(double clubID, const std::string& name, int amblemIndex);
    /** A new login: every club may have changed. */
    static void reset() { dataArray.clear(); }

private:
    static inline std::vector<std::shared_ptr<ClubData>> dataArray;
};
