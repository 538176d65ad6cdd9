#pragma once
#include <memory>
#include <vector>

#include "model/ClubData.h"

/** Every club that we have heard of since the login, one record a club. */
class ClubDatabase {
public:
    static std::shared_ptr<ClubData> findOrCreateNewData(double clubID);

private:
    static inline std::vector<std::shared_ptr<ClubData>> dataArray;
};
