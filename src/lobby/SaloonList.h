#pragma once
#include <optional>
#include <string>
#include <vector>

#include "engine/network/ByteBuffer.h"

/** A saloon as the lobby's packets tell it. */
struct SaloonOffer {
    static constexpr int noLimit = -1;

    int index = 0;
    /** Gold needed to enter; points in Pişti. */
    int requiredPoint = 0;
    int maxUserAmount = noLimit;
    int userAmount = 0;
    /** Pişti has one name for both languages. */
    std::string nameTR, nameEN;

    bool isFull() const { return maxUserAmount != noLimit && userAmount >= maxUserAmount; }
};

/** Every saloon there is. Reading throws before anything has changed. */
struct SaloonList {
    std::vector<SaloonOffer> classic;
    // Only one of the two kinds is on offer at a time.
    std::vector<SaloonOffer> fast, pot;
    std::optional<int> playersOnline;

    static SaloonList read(engine::ByteBuffer& body);
};

/** How many players are in which saloon now. */
struct SaloonCounts {
    struct Count {
        int index, users;
    };
    std::vector<Count> classic, fast, pot;
    std::optional<int> playersOnline;

    static SaloonCounts read(engine::ByteBuffer& body);
};
