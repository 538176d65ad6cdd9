#pragma once
#include <memory>

#include "protocol/OneRequest.h"

class Player;

/**
 * Asks the server for the statistics of whom the profile popup shows. One request at a time: the next waits
 * until anything has come from the server, and only the latest player shown is asked for.
 */
class StatisticsQueue {
public:
    static void ask(std::shared_ptr<Player> player);

private:
    static void playerToRequestTimerEvent();

    static inline std::shared_ptr<Player> playerToRequestInfo;
    static inline OneRequest asking;
};
