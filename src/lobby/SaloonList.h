#pragma once
#include <optional>
#include <string>
#include <vector>

#include "engine/network/ByteBuffer.h"

/** A saloon, as it is described in the lobby's packets. */
struct SaloonOffer {
    static constexpr int noLimit = -1;

    int index = 0;
    /** The gold that a player needs to enter the saloon. In Pişti, the points. */
    int requiredPoint = 0;
    int maxUserAmount = noLimit;
    int userAmount = 0;
    /** The Turkish and the English name. Pişti uses `nameTR` for both languages. */
    std::string nameTR, nameEN;

    bool isFull() const { return maxUserAmount != noLimit && userAmount >= maxUserAmount; }
};

/** All saloons of the server. read() throws an exception if the packet is incomplete. */
struct SaloonList {
    std::vector<SaloonOffer> classic;
    // The lobby shows only one of these two kinds at a time.
    std::vector<SaloonOffer> fast, pot;
    std::optional<int> playersOnline;

    static SaloonList read(engine::ByteBuffer& body);
};

/** The current number of players in each saloon. */
struct SaloonCounts {
    struct Count {
        int index, users;
    };
    std::vector<Count> classic, fast, pot;
    std::optional<int> playersOnline;

    static SaloonCounts read(engine::ByteBuffer& body);
};
