#pragma once
#include <string>

/** What we know of a club; its packets fill it bit by bit. */
class ClubData {
public:
    explicit ClubData(double clubID) : clubID(clubID) {}

    const double clubID;
    std::string name;
    /** -1 until it is known. */
    int amblemIndex = -1;
};
