#pragma once
#include <memory>

#include "protocol/OneRequest.h"

class Player;

/**
 * Asks the server for the statistics of the player in the profile popup. The next request waits until
 * the client has received any packet. If the popup has shown several players meanwhile, only the last
 * one is requested.
 */
class StatisticsQueue {
public:
    static void ask(std::shared_ptr<Player> player);

private:
    static void playerToRequestTimerEvent();

    static inline std::shared_ptr<Player> playerToRequestInfo;
    static inline OneRequest asking;
};
